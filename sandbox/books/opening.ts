import { chance, split } from './amounts.ts';
import { addDays, type Day } from './days.ts';
import type { FixedTitle, Holdings, LiquidityOperation, PensionAccount, Share } from './holdings.ts';
import { bonds, companies, funds, futures, indexFund, pensionProducts, portfolioYields } from './market.ts';

/** What a demo account opens with: cents, and the number of titles where a family has some. */
export interface Opening {
  funds?: [cents: number, count: number];
  fixed?: [cents: number, count: number];
  pensions?: [cents: number, products: number];
  shares?: [cents: number, count: number];
  cash?: number;
  derivatives?: [cents: number, contracts: number];
  currencies?: [cents: number, count: number];
  warranties?: number;
  liquidity?: [cents: number, count: number];
}

/** Fills an account up to the cent. The same account gets the same titles every time, another one gets others. */
export function open(account: string, opening: Opening, today: Day): Holdings {
  const next = chance(account);
  const between = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  const parts = ([cents, count]: [number, number]) =>
    count
      ? split(
          cents,
          Array.from({ length: count }, () => 1 + 2 * next()),
        )
      : [];
  const pick = <T>(list: T[]) => {
    const first = between(0, list.length - 1);
    return (index: number) => list[(first + index) % list.length]!;
  };
  const none: [number, number] = [0, 0];

  const fundAt = pick(funds);
  const held = parts(opening.funds ?? none).map((cents, index) => ({
    fund: fundAt(index),
    charges: parts([cents, 1 + ((index + 1) % 3)]).map((amount, charge) => ({
      number: `${account}${String(index + 1).padStart(2, '0')}${charge + 1}`,
      amount,
      expires: addDays(today, between(90, 900)),
    })),
  }));

  const bondAt = pick(bonds);
  const fixed = parts(opening.fixed ?? none).map((value, index): FixedTitle => {
    const { issuer, mnemonic, rate, isDateless } = bondAt(index);
    const bought = addDays(today, -between(20, 700));
    const matures = addDays(today, between(30, 3000));
    return {
      issuer,
      mnemonic: `${mnemonic}${matures.slice(2, 7).replace('-', '')}${between(10, 99)}`,
      nominal: Math.max(1, Math.round(value / 100_000_00)) * 100_000,
      rate,
      purchaseRate: (rate * 1000 + between(-900, 900)) / 1000,
      marketRate: (rate * 1000 + between(-900, 900)) / 1000,
      value,
      paid: Math.round(value * (0.94 + 0.09 * next())),
      ...(!isDateless && { bought, issued: addDays(bought, -between(0, 400)), matures }),
      ...(index % 4 === 2 && { blocked: index % 8 === 2 ? 'GARANTÍA DE OPERACIÓN REPO' : 'EMBARGO' }),
    };
  });

  const companyAt = pick(companies);
  const shareValues = parts(opening.shares ?? none);
  let rest = 0;
  const shares = shareValues.map((wanted, index): Share => {
    // Shares are bought whole; what that leaves over lies in the index fund, which is sold in parts.
    const isLast = index === shareValues.length - 1;
    const { price, ...names } = isLast ? indexFund : companyAt(index);
    const quantity = isLast ? Number(((wanted + rest) / price).toFixed(6)) : Math.floor(wanted / price);
    const value = isLast ? wanted + rest : quantity * price;
    rest += wanted - value;
    return {
      ...names,
      quantity,
      price,
      value,
      paid: Math.round(value * (0.8 + 0.35 * next())),
      ...(index % 5 === 1 && { blocked: 'GARANTÍA DE OPERACIÓN SIMULTÁNEA' }),
    };
  });

  const [margin, contracts] = opening.derivatives ?? none;
  const futureAt = pick(futures);
  const operations = parts(opening.liquidity ?? none).map((value, index): LiquidityOperation => {
    const types = ['Repo Activo', 'TTV Receptor', 'Simultanea Pasiva', 'TTV Originador', 'Repo Pasivo'];
    const days = between(7, 120);
    const rate = between(8500, 12900) / 1000;
    return {
      mnemonic: companyAt(index).mnemonic,
      type: types[index % types.length]!,
      quantity: Math.max(1, Math.floor(value / companyAt(index).price)),
      value,
      interests: Math.round((value * rate * days) / 36500),
      rate,
      starts: addDays(today, -between(1, days - 1)),
      days,
    };
  });
  const isTransfer = ({ type }: LiquidityOperation) => type.startsWith('TTV');

  return {
    funds: held,
    fixed,
    pensions: openPensions(account, opening.pensions ?? none, parts),
    shares,
    cash: opening.cash ?? 0,
    margin,
    contracts: parts([margin, contracts]).map((value, index) => ({
      name: `${futureAt(index)}${addDays(today, 30 * (index + 1)).slice(2, 4)}F`,
      expires: addDays(today, 30 * (index + 1)),
      quantity: between(1, 60),
      buys: index % 2 === 0,
      price: between(900_00, 5_200_00),
      value,
    })),
    currencies: parts(opening.currencies ?? none).map((value, index) => ({ code: ['USD', 'EUR'][index % 2]!, value })),
    warranties: opening.warranties ?? 0,
    repos: operations.filter((operation) => !isTransfer(operation)),
    transfers: operations.filter(isTransfer),
  };
}

/** The first product has two accounts wherever there are two products. */
function openPensions(
  account: string,
  [cents, products]: [number, number],
  parts: (of: [number, number]) => number[],
): PensionAccount[] {
  const names = Object.keys(portfolioYields);
  return parts([cents, products]).flatMap((balance, index) => {
    const { code, name } = pensionProducts[index]!;
    return parts([balance, products > 1 && index === 0 ? 2 : 1]).map((amount, place) => {
      const portfolios = index === 0 ? names.slice(place, place + 4) : names.slice(-1);
      return {
        productCode: code,
        product: name,
        code: `${account}${code}${place + 1}`,
        name: place === 0 ? `Plan individual ${account}` : `Plan empresarial ${account}`,
        portfolios: parts([amount, portfolios.length]).map((part, order) => {
          // One portfolio is exempt as a whole, one has nothing exempt, one nothing that is free of retention.
          const weights = [
            [6, 3, 1],
            [1, 0, 0],
            [0, 5, 4],
            [7, 2, 0],
          ][(order + place) % 4]!;
          const [exempt = 0, retained = 0, free = 0] = split(part, weights);
          return { name: portfolios[order]!, exempt, retained, free };
        }),
      };
    });
  });
}
