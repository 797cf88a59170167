import { nextWorkday, type Day } from './days.ts';
import { chargeNumber, fundOf, withMoney } from './holdings.ts';
import { place, type Books, type Operation } from './ledger.ts';
import { funds, type Fund } from './market.ts';
import { chargeState } from './withdrawal.ts';

const paidIn = (charge: string, amount: number, today: Day): Operation => ({
  type: 'ADICION',
  day: today,
  settles: nextWorkday(today),
  moves: { [place.charge(charge)]: amount, 'other bank': -amount },
});

export function refusalOf({ minimum }: Fund, amount: number): string | undefined {
  if (!Number.isSafeInteger(amount)) return 'Valor inválido';
  return amount < minimum ? 'Valor inferior al mínimo permitido' : undefined;
}

/** Cents from another bank into a charge, or the reason why the bank refuses them. */
export function add(books: Books, charge: string, amount: number, today: Day): Operation | string {
  const fund = fundOf(books.holdings, charge);
  if (!fund) return 'Encargo desconocido';
  if (chargeState(books, charge, today).isClosing) return 'El encargo tiene una cancelación en proceso';
  return refusalOf(fund, amount) ?? paidIn(charge, amount, today);
}

/** The funds that the account may enter: the open ones in which it has no money. */
export function offered({ holdings }: Books): Fund[] {
  const held = withMoney(holdings.funds).map(({ fund }) => fund);
  return funds.filter((fund) => fund.type === 'FONDO ABIERTO' && !held.includes(fund));
}

/** The first charge of an account in a fund. */
export function newCharge({ account, holdings }: Books, fund: Fund): NonNullable<Operation['opens']> {
  const index = holdings.funds.findIndex((held) => held.fund === fund);
  const charge =
    index < 0
      ? chargeNumber(account, holdings.funds.length, 0)
      : chargeNumber(account, index, holdings.funds[index]!.charges.length);
  return { fund, charge };
}

/** Cents from another bank into a fund that the account enters with them. */
export function enter(books: Books, fund: Fund, amount: number, today: Day): Operation | string {
  if (!offered(books).includes(fund)) return 'Fondo no disponible para apertura';
  const opens = newCharge(books, fund);
  return refusalOf(fund, amount) ?? { ...paidIn(opens.charge, amount, today), type: 'APERTURA', opens };
}
