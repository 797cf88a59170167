import { Component, computed, inject, input, OnInit, output, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { PopinfoComponent } from '@commons/components/popinfo/popinfo';
import { FpvWithdrawalAlternative, isCollector, MINIMUM } from '@shared/services/transactions/pension-withdrawal-rules';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import { constants } from '@shared/utils/config/constants';

/** A portfolio of the pension account, and how much of it the client takes. */
@Component({
  selector: 'app-alternative-fpv',
  standalone: false,
  templateUrl: './alternative-fpv.component.html',
  styleUrl: './alternative-fpv.component.scss',
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'alternative().name', '[class.locked]': 'isLocked()' },
})
export class AlternativeFpvComponent implements OnInit {
  readonly alternative = input.required<FpvWithdrawalAlternative>();
  /** The client takes the whole portfolio or nothing. */
  readonly totalWithdraw = input.required<boolean>();
  /** The collecting portfolio pays later, because others pay too. */
  readonly isCombined = input.required<boolean>();
  /** Until when the collecting portfolio pays on the same day. */
  readonly closingTime = input('');
  readonly amountChange = output<number | null>();

  protected readonly control = new FormControl<number | null>(null);
  protected readonly minimum = MINIMUM;
  protected readonly isLocked = computed(() => this.alternative().enable === false);
  protected readonly isCollector = computed(() => isCollector(this.alternative()));
  protected readonly isOpen = signal(false);
  protected readonly isSelected = signal(false);
  protected readonly unavailable = PopinfoComponent;
  protected readonly images = constants.images;
  protected readonly maxError = inject(TranslateCustomService).instant('transactions.fpv.labels.cancel.details.NOTE');

  ngOnInit(): void {
    if (this.totalWithdraw()) this.control.disable();
  }

  /** An amount for which the field has no room is more than any portfolio has. */
  protected onAmount(amount: number | null): void {
    this.amountChange.emit(this.control.hasError('tooLong') ? Infinity : amount);
  }

  protected readonly onSelect = (): void => {
    this.isSelected.update((isSelected) => !isSelected);
    this.control.setValue(this.isSelected() ? this.alternative().availableBalance : null);
  };
}
