import type { FpvAccount } from './fpv.service';

type Named = Pick<FpvAccount, 'accountCode' | 'accountName'>;

/** The accounts with what a client reads of each: its name, and beside one that is there twice its code. */
export function withLabels<T extends Named>(
  accounts: T[],
  textOf = (accountName: string) => accountName,
): (T & { label: string })[] {
  const texts = accounts.map(({ accountName }) => textOf(accountName));
  return accounts.map((account, index) => {
    const text = texts[index];
    const isTwice = texts.indexOf(text) !== texts.lastIndexOf(text);
    return { ...account, label: isTwice ? `${text} - ${account.accountCode}` : text };
  });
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
