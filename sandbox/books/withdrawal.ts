import { sum } from './amounts.ts';
import { nextWorkday, type Day } from './days.ts';
import { fundOf } from './holdings.ts';
import { inProcess, moved, place, type Books, type Operation, type Payee } from './ledger.ts';
import { DAILY_MAXIMUM, PERMANENCE } from './market.ts';

/** What a client may take out of a charge, in cents, and what stands in the way. */
export function chargeState({ holdings, ledger }: Books, number: string, today: Day) {
  const { amount = 0 } = holdings.funds.flatMap(({ charges }) => charges).find((held) => held.number === number) ?? {};
  const open = inProcess(ledger, today).filter(({ moves }) => moves[place.charge(number)]);
  // Only a cancellation or the transfer of all its money leaves nothing in a charge.
  const isClosing = amount === 0 && open.length > 0;
  // Money that has not arrived yet can't leave.
  const added = sum(open.map(({ moves }) => Math.max(0, moves[place.charge(number)]!)));
  return {
    isClosing,
    isAdding: added > 0,
    available: isClosing ? 0 : Math.max(0, amount - added - PERMANENCE),
    cancellable: isClosing ? 0 : amount - added,
  };
}

export interface WithdrawalOrder {
  charge: string;
  /** Cents. */
  amount: number;
  payee: Payee;
  isTaxed: boolean;
}

/** Money out of a charge and to another bank, or the reason why the bank refuses it. */
export function withdraw(
  books: Books,
  { charge, amount, payee, isTaxed }: WithdrawalOrder,
  today: Day,
): Operation | string {
  const fund = fundOf(books.holdings, charge);
  if (!fund) return 'Encargo desconocido';
  const { isClosing, available } = chargeState(books, charge, today);
  if (isClosing) return 'El encargo tiene una cancelación en proceso';
  if (!Number.isSafeInteger(amount)) return 'Valor inválido';
  if (amount < fund.minimum) return 'Valor inferior al mínimo permitido';
  if (amount > available) return 'Saldo insuficiente';
  const before = books.ledger
    .filter(({ type, day }) => type === 'RETIRO' && day === today)
    .map((operation) => -moved(operation, place.charge('')));
  if (sum(before) + amount > DAILY_MAXIMUM) return 'Supera el valor máximo diario';
  return paidOut('RETIRO', { charge, amount, payee, isTaxed }, today);
}

function paidOut(type: string, { charge, amount, payee, isTaxed }: WithdrawalOrder, today: Day): Operation {
  const gmf = isTaxed ? Math.round(amount * 0.004) : 0;
  return {
    type,
    day: today,
    settles: nextWorkday(today),
    moves: { [place.charge(charge)]: -amount, gmf, 'other bank': amount - gmf },
    payee,
  };
}

/** Why a charge can't give up all of its money. */
export function closingRefusal(books: Books, charge: string, today: Day): string | undefined {
  const { isClosing, isAdding } = chargeState(books, charge, today);
  if (isClosing) return 'El encargo tiene una cancelación en proceso';
  return isAdding ? 'El encargo tiene una adición en proceso' : undefined;
}

/** Closes a charge and pays out all that is in it, which the order names, or says why the bank refuses that. */
export function close(books: Books, order: WithdrawalOrder, today: Day): Operation | string {
  if (!fundOf(books.holdings, order.charge)) return 'Encargo desconocido';
  const reason = closingRefusal(books, order.charge, today);
  if (reason) return reason;
  const { cancellable } = chargeState(books, order.charge, today);
  return order.amount === cancellable ? paidOut('CANCELACION', order, today) : 'El saldo del encargo ha cambiado';
}
