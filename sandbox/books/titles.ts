/*
 * Makes up the titles of a demo account: bonds, shares, futures and liquidity operations. Each
 * function cuts its total into parts and turns every part into one title, whose other fields are
 * drawn from the shared Chance or derived from the index. The order of the draws matters: one more
 * or one fewer shifts what later ones give.
 */
import type { Chance } from './chance.ts';
import { addDays, spread, type Day } from './days.ts';
import type { Contract, FixedTitle, LiquidityOperation, Share } from './holdings.ts';
import { bonds, companies, futures, indexFund } from './market.ts';

export function openFixed(chance: Chance, amount: number, count: number, today: Day): FixedTitle[] {
  const bondAt = chance.wheel(bonds);
  return chance.parts(amount, count).map((value, index) => {
    const { issuer, mnemonic, rate, isDateless } = bondAt(index);
    const moved = spread(today, index, count);
    // Every third title was bought within the last months.
    const bought = index % 3 === 1 ? moved : addDays(today, -chance.between(100, 700));
    // Drawn for dateless issuers as well, since the mnemonic carries year and month: March 2031
    // becomes 3103.
    const matures = addDays(today, chance.between(30, 3000));
    // Stays within 0.9 points of the rate, so 7.25 gives 6.35 to 8.15; each call draws anew.
    const near = () => (rate * 1000 + chance.between(-900, 900)) / 1000;
    // The value is in cents, the nominal in pesos and in steps of 100,000: 1_234_567_00 becomes
    // 1,200,000.
    return {
      issuer,
      mnemonic: `${mnemonic}${matures.slice(2, 7).replace('-', '')}${chance.between(10, 99)}`,
      nominal: Math.max(1, Math.round(value / 100_000_00)) * 100_000,
      rate,
      purchaseRate: near(),
      marketRate: near(),
      value,
      paid: Math.round(value * (0.94 + 0.09 * chance.next())),
      moved,
      ...(!isDateless && { bought, issued: addDays(bought, -chance.between(0, 400)), matures }),
      ...(index % 4 === 2 && { blocked: index % 8 === 2 ? 'GARANTÍA DE OPERACIÓN REPO' : 'EMBARGO' }),
    };
  });
}

/** Shares are bought whole; what that leaves over lies in the index fund, which is sold in parts. */
export function openShares(chance: Chance, amount: number, count: number, today: Day): Share[] {
  const companyAt = chance.wheel(companies);
  let rest = amount;
  return chance.parts(amount, count).map((wanted, index) => {
    const isLast = index === count - 1;
    const { price, ...names } = isLast ? indexFund : companyAt(index);
    // A part of 100_000_00 buys two shares at 38_620_00 and passes on 22_760_00. The last title
    // takes the whole rest as its value, not quantity times price, so rounding the quantity loses
    // no cent.
    const quantity = isLast ? Number((rest / price).toFixed(6)) : Math.floor(wanted / price);
    const value = isLast ? rest : quantity * price;
    rest -= value;
    return {
      ...names,
      quantity,
      price,
      value,
      paid: Math.round(value * (0.8 + 0.35 * chance.next())),
      moved: spread(today, index, count),
      ...(index % 5 === 1 && { blocked: 'GARANTÍA DE OPERACIÓN SIMULTÁNEA' }),
    };
  });
}

/** A contract ties up a tenth of what it is about. */
export function openContracts(chance: Chance, margin: number, count: number, today: Day): Contract[] {
  const futureAt = chance.wheel(futures);
  return chance.parts(margin, count).map((value, index) => {
    const expires = addDays(today, 30 * (index + 1));
    // Ten times the margin is shared among the units: 6_000_000 with 60 units gives a price of
    // 1_000_000.
    const quantity = chance.between(1, 60);
    return {
      name: `${futureAt(index)}${expires.slice(2, 7).replace('-', '')}`,
      opened: spread(today, index, count),
      expires,
      quantity,
      buys: index % 2 === 0,
      price: Math.round((10 * value) / quantity),
      value,
    };
  });
}

/**
 * The account's opening sorts by the prefix TTV: these become transfers, the others repos.
 */
const OPERATIONS = ['Repo Activo', 'TTV Receptor', 'Simultanea Pasiva', 'TTV Originador', 'Repo Pasivo'];

export function openOperations(chance: Chance, amount: number, count: number, today: Day): LiquidityOperation[] {
  const companyAt = chance.wheel(companies);
  return chance.parts(amount, count).map((value, index) => {
    const { mnemonic, price } = companyAt(index);
    const days = chance.between(95, 180);
    // Percent a year of 365 days, hence the 36500 below: 10_000_000 at 10 for 100 days earns
    // 273_973.
    const rate = chance.between(8500, 12900) / 1000;
    return {
      mnemonic,
      type: OPERATIONS[index % OPERATIONS.length]!,
      quantity: Math.max(1, Math.floor(value / price)),
      value,
      interests: Math.round((value * rate * days) / 36500),
      rate,
      starts: spread(today, index, count),
      days,
    };
  });
}
