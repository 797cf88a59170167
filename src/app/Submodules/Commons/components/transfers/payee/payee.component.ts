import { Component, input } from '@angular/core';
import { isCompany, type TypedAccount } from '@shared/utils/models/transactions/account-fields';
import type { FicRegisteredAccount } from '@shared/utils/models/transactions/records';
import { titleCase } from '@shared/utils/texts';

/** The bank account that gets the money of a payout, and whose it is. */
export interface Payee {
  holder: string;
  documentType?: string | null;
  document?: string;
  number: string;
  bank: string;
  type: string;
  /** The order also puts the account on the client's list. */
  joinsList?: boolean | null;
}

export const listedPayee = (account: FicRegisteredAccount): Payee => ({
  holder: account.titularName,
  documentType: account.titularDocumentType,
  document: account.titularDocumentNumber,
  number: account.accountNumber,
  bank: account.name,
  type: account.accountType,
});

export const typedPayee = (account: TypedAccount): Payee => ({
  holder: [account.accountHolder, !isCompany(account.documentsType) && account.lastName].filter(Boolean).join(' '),
  documentType: account.documentsType.strDescripcion,
  document: account.document,
  number: account.accountNumber,
  bank: account.banks.name!,
  type: account.accountsType.name!,
  joinsList: account.check,
});

/** Where the money goes, on the summary of a payout that waits for its confirmation. Further rows stand between its tags. */
@Component({
  selector: 'dl[appPayee]',
  standalone: false,
  templateUrl: './payee.component.html',
  host: { class: 'facts summary__to' },
})
export class PayeeComponent {
  readonly appPayee = input.required<Payee>();
  protected readonly titleCase = titleCase;
}
