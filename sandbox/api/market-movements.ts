/*
 * Answers the portal's questions about what happened in one investment account, from fixed income
 * to the cash portfolio. Holdings that count as exchange trades are first turned into a Trade,
 * then selected by day in trades and written out by tradeRecord, which works out the charges.
 * Contracts, currency exchanges and cash entries have charges or fields of their own and go
 * straight to a record. Amounts are held in cents all the way and pass through pesos only when a
 * record is built.
 */
import { pesos } from '../books/amounts.ts';
import { addDays, type Day } from '../books/days.ts';
import type { Contract, FixedTitle, LiquidityOperation, Share } from '../books/holdings.ts';
import { place, type Operation } from '../books/ledger.ts';
import { aboutAccount, asked, type Call, type Route } from '../contract.ts';

/**
 * The common form of fixed income, share and liquidity trades, so that one function can charge and
 * print them all. A rate or price left undefined leaves its field out of the record altogether.
 */
interface Trade {
  type: string;
  day: Day;
  mnemonic: string;
  quantity: number;
  rate?: number;
  price?: number;
  /** Cents; below zero where the client pays. */
  value: number;
  /**
   * Cents of tax held back; only an interest payment sets it, and the record takes 0 otherwise.
   */
  withheld?: number;
}

/** A trade as the exchange settles it: on its second day, less commission and the tax on that. */
function tradeRecord({ type, day, mnemonic, quantity, rate, price, value, withheld = 0 }: Trade, index: number) {
  // Only purchases and sales are charged, by exact type. Purchases have a negative value, hence
  // the absolute one: a value of -1,000,000 gives a commission of 3,500, tax of 665 on it and a
  // net of -1,004,165. The same value as a sale nets 995,835.
  const commission = type === 'COMPRA' || type === 'VENTA' ? Math.round(Math.abs(value) * 0.0035) : 0;
  const iva = Math.round(commission * 0.19);
  return {
    fechaLiquidacion: day,
    fechaCumplimiento: `${addDays(day, 2)}T00:00:00`,
    nroDocumento: 810_000 + index,
    tipoOperacion: type,
    nemotecnico: mnemonic,
    nominal: quantity,
    ...(rate !== undefined && { tasaNegociacion: rate }),
    ...(price !== undefined && { precioNegociacion: pesos(price) }),
    valor: pesos(value),
    comision: pesos(commission),
    iva: pesos(iva),
    reteFte: pesos(withheld),
    valorNeto: pesos(value - commission - iva - withheld),
  };
}

/**
 * The map comes after asked, so document numbers count from 810000 through the rows of this answer
 * and do not belong to a holding.
 */
const trades = (call: Call, items: Trade[]) => asked(call, items, ({ day }) => day).map(tradeRecord);

/**
 * Tells one trade for each title, that of the day it last moved. The order of the tests matters: a
 * title without a rate that was bought on that very day is still a purchase, not a transfer.
 */
function fixedTrade({ mnemonic, nominal, rate, marketRate, value, paid, moved, bought }: FixedTitle): Trade {
  const common = { day: moved, mnemonic, quantity: nominal, rate: marketRate };
  if (bought === moved) return { ...common, type: 'COMPRA', value: -paid };
  if (!rate) return { ...common, type: 'TRASLADO', value: 0 };
  // The rate is a yearly percentage, so dividing by 400 gives one quarter's interest. A value of
  // 100,000,000 cents at 8 gives 2,000,000, of which 4 %, or 80,000, is withheld.
  const interest = Math.round((value * rate) / 400);
  return { ...common, type: 'COBRO DE INTERESES', value: interest, withheld: Math.round(interest * 0.04) };
}

function shareTrade({ mnemonic, quantity, price, moved }: Share, index: number): Trade {
  // The place in the list chooses the type in turn: 0 is a dividend, 1 a purchase, 2 a sale, 3 a
  // dividend again. Reordering the shares therefore changes their trades.
  const type = ['DIVIDENDO', 'COMPRA', 'VENTA'][index % 3]!;
  // A tenth of the holding, rounded up so that even a single share gives a trade of one; 25 shares
  // give 3.
  const part = Math.ceil(quantity / 10);
  // The sign and size follow the type. Three shares at 200,000 cents are worth 600,000: a dividend
  // of 30,000, a purchase of -600,000 or a sale of 600,000. The five per cent can leave a fraction
  // of a cent, so the value is rounded once more below.
  const value = Math.round(part * price) * { DIVIDENDO: 0.05, COMPRA: -1, VENTA: 1 }[type]!;
  return { type, day: moved, mnemonic, quantity: part, price, value: Math.round(value) };
}

/** The client's money goes out when he lends it, and comes in when he borrows. */
const liquidityTrade = ({ type, mnemonic, quantity, rate, value, starts }: LiquidityOperation): Trade => ({
  type: type.toUpperCase(),
  day: starts,
  mnemonic,
  quantity,
  rate,
  value: /Activo|Originador/.test(type) ? -value : value,
});

/**
 * The total is negative for a buyer and leaves out the commission, which is a thousandth of price
 * times quantity and has its own field.
 */
const contractRecord = ({ name, opened, expires, quantity, buys, price }: Contract, index: number) => ({
  nroFolio: 55_000 + index,
  fechaOperacion: `${opened}T09:30:00`,
  fechaVencimiento: expires,
  tipoOperacion: buys ? 'COMPRA' : 'VENTA',
  nemotecnico: name,
  cantidad: quantity,
  precioCompra: pesos(price),
  comision: pesos(Math.round(price * quantity * 0.001)),
  totalOperacion: pesos(price * quantity * (buys ? -1 : 1)),
});

/** What a contract has won or lost on one day of each of its last weeks. */
const valuations = ({ name, opened, quantity, buys, price }: Contract, today: Day) =>
  Array.from({ length: 8 }, (_, week) => addDays(today, -7 * week))
    .filter((day) => day >= opened)
    .map((day, week) => {
      // Gains and losses alternate and shrink with age. At a price of 400,000 cents today's change
      // is 10,000, that of a week ago -8,889 and the one before 8,000.
      const change = (week % 2 ? -1 : 1) * Math.round(price / (40 + 5 * week));
      // A rise in price is won by the buyer and lost by the seller, so the change turns its sign
      // for a contract that sells.
      return {
        fecha: day,
        tipo: buys ? 'COMPRA' : 'VENTA',
        contrato: name,
        numero_Contrato: quantity,
        precio_Inicial: pesos(price - change),
        precio_Cierre: pesos(price),
        liquidacion_Diaria: pesos(change * quantity * (buys ? 1 : -1)),
      };
    });

/** Cents of one dollar, and dollars of one euro. */
const DOLLAR = 4_120_50;
const EURO = 1.085;

/**
 * One currency's side of a ledger operation. The ledger keeps currencies at their worth in peso
 * cents, so dollars are worked back from that: 41,205,000 cents coming in show as a value of
 * -412,050 pesos, which is 100 dollars or 92.17 euros.
 */
function exchangeRecord({ type, day, moves }: Operation, code: string) {
  // The move is there and not zero, because the route keeps only currencies that the operation
  // touches. Its sign is turned: currency that comes in is money paid.
  const value = pesos(-moves[place.currency(code)]!);
  const dollars = Math.abs(value) / pesos(DOLLAR);
  const rate = code === 'EUR' ? EURO : 1;
  return {
    fechaNegociacion: `${day}T14:35:00`,
    fechaCumplimiento: addDays(day, 1),
    tipoOperacion: type,
    moneda: code,
    cantidadDivisa: Number((dollars / rate).toFixed(2)),
    cantidadDolar: Number(dollars.toFixed(2)),
    tasaDivisaDolar: rate,
    tasaPesoDolar: pesos(DOLLAR),
    valorBruto: value,
    ocobros: 0,
    iva: 0,
    valorNeto: value,
  };
}

/**
 * The type of answer is taken from aboutAccount itself, so that the two stay in step.
 */
const family = (name: string, answer: Parameters<typeof aboutAccount>[0]): Route => ({
  method: 'GET',
  prefix: 'portal',
  path: `/api-movements/${name}`,
  query: { accountVyk: 'text', startDate: 'day', endDate: 'day' },
  answer: aboutAccount(answer),
});

/**
 * In foreign exchange one operation gives a row for each held currency that it moves, and none if
 * it moves no such currency.
 */
export const marketMovements: Route[] = [
  family('fixed-income', ({ holdings }, call) => ({
    transactionsFixedIncome: { data: trades(call, holdings.fixed.map(fixedTrade)) },
  })),
  family('variable-income', ({ holdings }, call) => ({
    transactionsVariableIncome: { data: trades(call, holdings.shares.map(shareTrade)) },
  })),
  family('liquidity-operations', ({ holdings }, call) => {
    // The kind is read from the start of the type and not from the list an operation stands in, so
    // both lists are searched together.
    const all = [...holdings.repos, ...holdings.transfers];
    // Where there has never been an operation of a kind, the bank has no list of them.
    const kind = (start: string) => {
      const own = all.filter(({ type }) => type.startsWith(start));
      // The length is tested before the days are applied, so null depends on the whole history and
      // not on the dates asked for.
      return { data: own.length ? trades(call, own.map(liquidityTrade)) : null };
    };
    return {
      transactionsReposLiquidityOperations: kind('Repo'),
      transactionsTtvsLiquidityOperations: kind('TTV'),
      transactionsSimultaneousLiquidityOperations: kind('Simultanea'),
    };
  }),
  family('derivatives', ({ holdings: { contracts } }, call) => {
    const today = call.bank.today;
    // Contracts go by their opening day and valuations by their own day, so a contract opened
    // before the dates asked for can still show valuations within them.
    return {
      transactionsDerivatives: { data: asked(call, contracts, ({ opened }) => opened).map(contractRecord) },
      dailyAssessmentDerivatives: {
        data: asked(
          call,
          contracts.flatMap((contract) => valuations(contract, today)),
          ({ fecha }) => fecha,
        ),
      },
    };
  }),
  family('foreign-exchange', ({ holdings, ledger }, call) => ({
    movementsForeignExchange: {
      data: asked(call, ledger, ({ day }) => day).flatMap((operation) =>
        holdings.currencies
          .filter(({ code }) => operation.moves[place.currency(code)])
          .map(({ code }) => exchangeRecord(operation, code)),
      ),
    },
  })),
  family('portfolio', ({ ledger }, call) => ({
    transactionsPortfolio: {
      data: asked(
        call,
        ledger.filter(({ moves }) => moves[place.cash]),
        ({ day }) => day,
      ).map(({ type, detail, day, moves }) => {
        // The filter above has dropped entries that do not move cash, so the value is there.
        const net = moves[place.cash]!;
        // The cash move already includes this charge, so adding it back gives the amount before
        // it: a net of -1,004,000 with a charge of 4,000 shows a value of -1,000,000. Entries
        // without the charge count it as 0.
        const gmf = moves['gmf'] ?? 0;
        return {
          fecha: `${day}T00:00:00`,
          tipoOperacion: type,
          detalle: detail,
          valor: pesos(net + gmf),
          gmf: pesos(gmf),
          retencion: 0,
          reteica: 0,
          valorNeto: pesos(net),
        };
      }),
    },
  })),
];
