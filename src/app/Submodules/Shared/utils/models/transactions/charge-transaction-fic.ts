import { afterNextRender, Directive, ElementRef, inject, Injector, input, OnInit, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { followControl } from '@shared/utils/follow-control';
import type { DataTransaction, FicCharge } from './records';

/**
 * Base of the cards in which the client says how much money to move: the first press of the button shows the amount
 * field, the second one starts the transaction.
 */
@Directive()
export abstract class ChargeTransactionFICComponent implements OnInit {
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  readonly charge = input.required<FicCharge>();

  readonly amount = new FormControl<number | null>(null, [Validators.required, Validators.min(0.01)]);
  readonly showInput = signal(false);
  protected readonly isValid = followControl(signal(this.amount), (control) => control.valid, false);

  /** What the flow holds, for a client who has come back to change the amount. */
  protected abstract getDataTransactionConfirm(): {
    backFromConfirm: boolean;
    dataTransaction: Readonly<Partial<DataTransaction>>;
  };
  /** Starts the flow. */
  protected abstract onInitStartTransaction(charge: FicCharge, amount: number): unknown;

  ngOnInit(): void {
    const { backFromConfirm, dataTransaction } = this.getDataTransactionConfirm();
    if (!backFromConfirm || dataTransaction.charge?.chargeNumber !== this.charge().chargeNumber) return;
    this.amount.setValue(dataTransaction.amount ?? null);
    this.showInput.set(true);
  }

  readonly onTransaction = (): unknown => {
    if (!this.showInput()) return this.askAmount();
    const isOpen = this.amount.valid && !this.charge().bitCancelProcess;
    return isOpen ? this.onInitStartTransaction(this.charge(), this.amount.value!) : undefined;
  };

  /** The button gives way to the field, and its focus with it. */
  private askAmount(): void {
    this.showInput.set(true);
    afterNextRender(() => this.card.querySelector('input')?.focus(), { injector: this.injector });
  }
}
