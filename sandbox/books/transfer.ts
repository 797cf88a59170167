/*
 * Decides on an order to move money between two charges of the same books. The first check that
 * fails gives its Spanish text; an order that passes them all becomes one operation whose two
 * moves cancel each other out, dated today and settling on the next workday.
 */
import { newCharge, offered, refusalOf } from './addition.ts';
import { nextWorkday, type Day } from './days.ts';
import { fundOf } from './holdings.ts';
import { place, type Books, type Operation } from './ledger.ts';
import type { Fund } from './market.ts';
import { chargeState, closingRefusal } from './withdrawal.ts';

export interface TransferOrder {
  source: string;
  /** A charge, or a fund that the account enters with the money. */
  target: string | Fund;
  /** Cents. */
  amount: number;
}

/** Money from one charge into another, or the reason why the bank refuses it. */
export function transfer(books: Books, { source, target, amount }: TransferOrder, today: Day): Operation | string {
  const { holdings } = books;
  const origin = fundOf(holdings, source);
  const fund = typeof target === 'string' ? fundOf(holdings, target) : target;
  if (!origin || !fund) return 'Encargo desconocido';
  if (source === target) return 'El encargo de origen y el de destino son el mismo';
  if (fund.type !== 'FONDO ABIERTO') return 'El fondo de destino no recibe traslados';

  const { isClosing, available, cancellable } = chargeState(books, source, today);
  if (isClosing) return 'El encargo de origen tiene una cancelación en proceso';
  // An amount equal to cancellable empties the origin, so the closing rules apply to it instead of
  // the origin fund's own check of the amount.
  const reason =
    refusalOf(fund, amount) ??
    (amount === cancellable ? closingRefusal(books, source, today) : refusalOf(origin, amount));
  if (reason) return reason;
  if (amount > cancellable) return 'Saldo insuficiente';
  // What stays behind has to be nothing at all or at least PERMANENCE.
  if (amount < cancellable && amount > available) return 'El encargo de origen quedaría por debajo del saldo mínimo';

  if (typeof target !== 'string' && !offered(books).includes(target)) return 'Fondo no disponible para apertura';
  if (typeof target === 'string' && chargeState(books, target, today).isClosing) {
    return 'El encargo de destino tiene una cancelación en proceso';
  }
  // Stays undefined for a transfer into an existing charge; the operation then has no opens, and
  // the money goes to the charge that target names.
  const opens = typeof target === 'string' ? undefined : newCharge(books, target);
  return {
    type: 'TRASLADO',
    day: today,
    settles: nextWorkday(today),
    moves: { [place.charge(source)]: -amount, [place.charge(opens?.charge ?? (target as string))]: amount },
    ...(opens && { opens }),
  };
}
