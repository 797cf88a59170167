import { Component, ElementRef, input, output, signal, viewChild } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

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

  private readonly help = viewChild<ElementRef<HTMLElement>>('help');
  protected readonly isShow = signal(false);
  protected readonly icons = constants.images.auth;

  protected onToggle(): void {
    this.isShow.update((shown) => !shown);
    this.help()?.nativeElement.focus();
  }
}
