import { Component, input } from '@angular/core';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import type { BankPageFIC } from '@shared/utils/models/transactions/bank-page-fic';

/** One of the client's bank accounts, as its card shows it. */
export interface AccountCard {
  id: string;
  holder: string;
  bank: string;
  type: string;
  number: string;
}

/**
 * The step in which the client says to which bank account the money goes: one of the list, or one that is typed. The page
 * behind it decides, this shows. Between its tags stands what the flow adds, marked with `from` and `aside` as for
 * `app-flow-step`.
 */
@Component({
  selector: 'app-bank-step',
  standalone: false,
  templateUrl: './bank-step.component.html',
})
export class BankStepComponent<A> {
  readonly page = input.required<BankPageFIC<A>>();
  readonly cardOf = input.required<(account: A, index: number) => AccountCard>();
  /** What the way back leads to. */
  readonly back = input.required<string>();
  readonly step = input.required<number>();
  readonly steps = input(4);
  readonly compactFrom = input(0);
  /** The language key of an account's number. */
  readonly numberLabel = input('transactions.fic.labels.withdraw.TARGET_ACCOUNT');
  /** What a client without accounts can do. */
  readonly noAccounts = input.required<string>();
  /** How the ids of the buttons begin, and the id of the choice between the ways to be paid. */
  readonly ids = input.required<string>();
  /** How those of the headers begin, where they begin otherwise. */
  readonly idsHeader = input('');
  readonly idWays = input.required<string>();

  protected readonly icon = constants.images.alert;
  protected readonly waysTexts = textMap({
    label_select: 'transactions.fpv.labels.ammount.SELECT_LABEL_ACCOUNT',
    error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
  });
}
