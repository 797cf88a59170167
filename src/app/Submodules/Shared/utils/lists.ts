/** Sorts the given list by a property, the smallest first, entries without a value last. */
export function orderByProperty<T>(list: T[], property: keyof T): T[] {
  return list.sort(({ [property]: a }, { [property]: b }) => {
    if (a == null || b == null) return Number(a == null) - Number(b == null);
    return a > b ? 1 : a < b ? -1 : 0;
  });
}

type BankAccount = Record<string, unknown>;

/** The place of the first account that has all of the searched record's values, or -1. */
export function isExistAccount(accounts: BankAccount[], searched: BankAccount, isFpv = false): number {
  const type = String(searched['accountType'] ?? '');
  const wanted = isFpv
    ? searched
    : { ...searched, accountType: type.charAt(0).toUpperCase() + type.slice(1).toLowerCase() };
  return accounts.findIndex((account) => Object.entries(wanted).every(([name, value]) => account[name] === value));
}

interface Period {
  text: string;
  values: unknown[];
}

/** The periods of a statement: a period with one value stands for it, others for their list. */
export function setPeriodicidad(definition: Record<'values_left' | 'values_right', Period[]>) {
  const column = (periods: Period[]) =>
    periods.map(({ text, values }) => ({ text, value: values.length === 1 ? values[0] : values }));
  return { values_left: column(definition.values_left), values_right: column(definition.values_right) };
}
