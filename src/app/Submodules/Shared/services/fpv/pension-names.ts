import type { FpvAccount } from './fpv.service';

type Named = Pick<FpvAccount, 'accountCode' | 'accountName'>;

type TextOf = (accountName: string) => string;

/** What a client reads of an account: its name, and its code where another one of the list is called the same. */
export function labelOf(account: Named, list: readonly Named[], textOf: TextOf = (name) => name): string {
  const text = textOf(account.accountName);
  const isTwice = list.filter(({ accountName }) => textOf(accountName) === text).length > 1;
  return isTwice ? `${text} - ${account.accountCode}` : text;
}

export function withLabels<T extends Named>(accounts: T[]): (T & { label: string })[] {
  return accounts.map((account) => ({ ...account, label: labelOf(account, accounts) }));
}

/** The portfolio of which a movement speaks: the text of "Conservador II" contains "Conservador", too. */
export function portfolioIn(text: string | null, names: string[]): string | undefined {
  const found = names.filter((name) => text?.includes(name));
  return found.sort((one, other) => other.length - one.length)[0];
}

/** Whether an order in process belongs to an account. Only one without a code is known by the account's name. */
export function isOrderOf(
  order: { accountCode?: string | number | null; accountName: string } | null | undefined,
  { accountCode, accountName }: Named,
): boolean {
  if (!order) return false;
  return order.accountCode ? String(order.accountCode) === String(accountCode) : order.accountName === accountName;
}
