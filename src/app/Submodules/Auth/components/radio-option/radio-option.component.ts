import { Component, input, output, viewChild } from '@angular/core';
import { HelpButtonComponent } from '../help/help';

/** One card of a single choice. The page holds the choice itself. */
@Component({
  selector: 'app-radio-option',
  standalone: false,
  templateUrl: './radio-option.component.html',
  styleUrl: './radio-option.component.scss',
})
export class RadioOptionComponent {
  readonly nameInput = input.required<string>();
  readonly title = input('');
  readonly id = input<string>();
  readonly isSelected = input(false);
  readonly isIconInfo = input(false);
  readonly isDetalles = input(false);
  readonly isInfo = input(false);
  readonly isSeparator = input(false);
  readonly valueEvent = output<string>();

  protected readonly help = viewChild(HelpButtonComponent);
}
