import { afterNextRender, Component, ElementRef, inject, Injector, input, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { constants } from '@shared/utils/config/constants';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** A charge from which money can go. The one that the client has chosen has the field for the amount. */
@Component({
  selector: 'app-source-charge-with',
  standalone: false,
  templateUrl: './source-charge-with.component.html',
  styleUrl: './source-charge-with.component.scss',
  host: { class: 'card' },
})
export class SourceChargeWithComponent {
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  readonly charge = input.required<FicCharge>();
  readonly showInput = input.required<boolean>();
  /** The page's amount, for whichever charge is chosen. */
  readonly amount = input.required<FormControl<number | null>>();
  readonly minAmount = input.required<number>();
  /** All the money of the charge goes. */
  readonly isWhole = input.required<boolean>();
  readonly selectCharge = output<void>();
  readonly check = output<boolean>();
  protected readonly digits = constants.config.formats.amounts;

  /** The button gives way to the field, and its focus with it. */
  protected readonly onActionButton = (): void => {
    this.selectCharge.emit();
    afterNextRender(() => this.card.querySelector<HTMLElement>('input:enabled')?.focus(), { injector: this.injector });
  };
}
