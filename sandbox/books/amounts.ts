/** An amount of cents as the bank writes it: pesos with two decimals. */
export const pesos = (cents: number): number => cents / 100;

/** The pesos of a request in cents: whole, unless the client asks for parts of a cent. */
export function cents(amount: number): number {
  const whole = Math.round(amount * 100);
  return pesos(whole) === amount ? whole : amount * 100;
}

export const sum = (amounts: number[]): number => amounts.reduce((total, amount) => total + amount, 0);

/** Cuts an amount into whole parts of about the given weights; together they are the amount again. */
export function split(amount: number, weights: number[]): number[] {
  const total = sum(weights);
  const parts = weights.map((weight) => Math.floor((amount * weight) / total));
  parts[weights.indexOf(Math.max(...weights))]! += amount - sum(parts);
  return parts;
}

/** Each amount's share of all of them in percent, with two decimals; together they are 100. */
export function shares(amounts: number[]): number[] {
  const total = sum(amounts);
  const exact = amounts.map((amount) => (total ? (amount / total) * 10000 : 0));
  const whole = exact.map(Math.floor);
  const missing = total ? 10000 - sum(whole) : 0;
  const largestRests = exact.map((_, index) => index).sort((a, b) => (exact[b]! % 1) - (exact[a]! % 1));
  for (const index of largestRests.slice(0, missing)) whole[index]! += 1;
  return whole.map((share) => share / 100);
}
