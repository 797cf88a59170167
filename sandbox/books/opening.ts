import { split } from './amounts.ts';
import { Chance } from './chance.ts';
import { addDays, type Day } from './days.ts';
import { chargeNumber, type FundHolding, type Holdings, type PensionAccount } from './holdings.ts';
import type { Books } from './ledger.ts';
import { funds, pensionProducts, portfolioYields } from './market.ts';
import { pastOf } from './past.ts';
import { openContracts, openFixed, openOperations, openShares } from './titles.ts';

/** What a demo account opens with: cents, and the number of titles where a family has some. */
export interface Opening {
  funds?: [cents: number, count: number];
  fixed?: [cents: number, count: number];
  pensions?: [cents: number, products: number];
  /** The portfolios of its first pension account, where they are not just any. */
  portfolios?: string[];
  /** How much of them is exempt, liable to retention and free of it, where they are not all different. */
  taxes?: number[];
  shares?: [cents: number, count: number];
  cash?: number;
  derivatives?: [cents: number, contracts: number];
  currencies?: [cents: number, count: number];
  warranties?: number;
  liquidity?: [cents: number, count: number];
}

/** Fills an account up to the cent. The same account gets the same titles every time, another one gets others. */
export function open(account: string, opening: Opening, today: Day): Books {
  const chance = new Chance(account);
  const none: [number, number] = [0, 0];
  const operations = openOperations(chance, ...(opening.liquidity ?? none), today);
  const isTransfer = ({ type }: { type: string }) => type.startsWith('TTV');
  const holdings: Holdings = {
    funds: openFunds(chance, account, opening.funds ?? none, today),
    fixed: openFixed(chance, ...(opening.fixed ?? none), today),
    pensions: openPensions(chance, account, opening),
    shares: openShares(chance, ...(opening.shares ?? none), today),
    cash: { amount: opening.cash ?? 0 },
    margin: opening.derivatives?.[0] ?? 0,
    contracts: openContracts(chance, ...(opening.derivatives ?? none), today),
    currencies: chance
      .parts(...(opening.currencies ?? none))
      .map((amount, index) => ({ code: ['USD', 'EUR'][index % 2]!, amount })),
    warranties: opening.warranties ?? 0,
    repos: operations.filter((operation) => !isTransfer(operation)),
    transfers: operations.filter(isTransfer),
  };
  return { account, holdings, ledger: pastOf(holdings, today) };
}

function openFunds(chance: Chance, account: string, [cents, count]: [number, number], today: Day): FundHolding[] {
  // The first fund is an open one, so that every client can take money out.
  const start = chance.between(0, funds.length - 1);
  const first = funds[start]!.type === 'FONDO ABIERTO' ? start : start + 1;
  const held = chance.parts(cents, count).map((amount, index) => ({
    fund: funds[(first + index) % funds.length]!,
    charges: chance.parts(amount, 1 + ((index + 1) % 3)).map((part, charge) => ({
      number: chargeNumber(account, index, charge),
      amount: part,
      expires: addDays(today, chance.between(90, 900)),
    })),
  }));
  // Who has several funds has just closed a charge of the first one.
  if (count > 2) held[0]!.charges.push({ number: `${account}999`, amount: 0, expires: addDays(today, 90) });
  return held;
}

/** How the portfolios of an account are taxed, one after the other: exempt, with retention, without. */
const TAXED = [
  [6, 3, 1],
  [1, 0, 0],
  [0, 5, 4],
  [7, 2, 0],
];

/** The first product has two accounts wherever there are two products. */
function openPensions(
  chance: Chance,
  account: string,
  { pensions: [cents, products] = [0, 0], portfolios, taxes }: Opening,
): PensionAccount[] {
  const names = Object.keys(portfolioYields);
  return chance.parts(cents, products).flatMap((balance, index) => {
    const { code, name } = pensionProducts[index]!;
    return chance.parts(balance, products > 1 && index === 0 ? 2 : 1).map((amount, place) => {
      const own = index > 0 ? names.slice(-1) : (portfolios ?? names.slice(place, place + 4));
      return {
        productCode: code,
        product: name,
        code: `${account}${code}${place + 1}`,
        name: place === 0 ? `Plan individual ${account}` : `Plan empresarial ${account}`,
        portfolios: chance.parts(amount, own.length).map((part, order) => {
          const [exempt = 0, retained = 0, free = 0] = split(part, taxes ?? TAXED[(order + place) % TAXED.length]!);
          return {
            name: own[order]!,
            exempt: { amount: exempt },
            retained: { amount: retained },
            free: { amount: free },
          };
        }),
      };
    });
  });
}
