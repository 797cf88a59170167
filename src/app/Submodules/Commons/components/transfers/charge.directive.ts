import { computed, Directive, inject, input } from '@angular/core';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** Marks the card of a charge as a group of its own, so that its buttons can be told from those of the next one. */
@Directive({
  selector: '[appCharge]',
  standalone: false,
  host: { role: 'group', '[attr.aria-label]': 'name()' },
})
export class ChargeDirective {
  private readonly texts = inject(TranslateCustomService);
  readonly appCharge = input.required<FicCharge>();
  protected readonly name = computed(
    () => `${this.texts.instant('transactions.fic.labels.withdraw.CHARGE')} ${this.appCharge().chargeNumber}`,
  );
}
