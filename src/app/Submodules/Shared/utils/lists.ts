/** Sorts the given list by a property, the smallest first, entries without a value last. */
export function orderByProperty<T>(list: T[], property: keyof T): T[] {
  return list.sort(({ [property]: a }, { [property]: b }) => {
    if (a == null || b == null) return Number(a == null) - Number(b == null);
    return a > b ? 1 : a < b ? -1 : 0;
  });
}

type BankAccount = Record<string, unknown>;

/** The place of the first account that has all of the searched record's values, or -1. Only for FPV does their case count. */
export function isExistAccount(accounts: readonly object[], searched: BankAccount, isFpv = false): number {
  const plain = (value: unknown) => (typeof value === 'string' && !isFpv ? value.toLowerCase() : value);
  return accounts.findIndex((account) =>
    Object.entries(searched).every(([name, value]) => plain((account as BankAccount)[name]) === plain(value)),
  );
}

/** A period as the bank offers it: its name and the codes that it stands for. */
export interface Period {
  text: string;
  values: string[];
}

/** A period as the client chooses it: one code, or the list of several. */
export interface PeriodEntry {
  text: string;
  value: string | string[];
}

/** What a statement can cover: some months back on the left, single months on the right. */
export type PeriodicityTable = Record<'values_left' | 'values_right', PeriodEntry[]>;

export function setPeriodicidad(definition: Partial<Record<keyof PeriodicityTable, Period[]>>): PeriodicityTable {
  const column = (periods: Period[] = []) =>
    periods.map(({ text, values }) => ({ text, value: values.length === 1 ? values[0] : values }));
  return { values_left: column(definition.values_left), values_right: column(definition.values_right) };
}
