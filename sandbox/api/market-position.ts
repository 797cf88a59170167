/*
 * Answers what an investment account holds at the moment, in four families of the portal. The
 * family function unwraps the account and hands over its holdings alone, so each answer is a plain
 * mapping from them. Small functions give the fields that a kind of holding shows in every list,
 * and the routes add those of one list only. Values are kept in cents until pesos converts them.
 */
import { pesos } from '../books/amounts.ts';
import { addDays } from '../books/days.ts';
import type { Contract, FixedTitle, Holdings, LiquidityOperation, Share } from '../books/holdings.ts';
import { aboutAccount, type Route } from '../contract.ts';

/**
 * One object serves both the fixed and the variable income answers, so nothing may change it in
 * place.
 */
const disclaimerTitles = { data: [{ nombre: 'Promedio ponderado de sus compras.' }] };

/**
 * The fields that the position and the warranty list share. The nominal goes out as it is held,
 * without the conversion that the values get.
 */
const fixedTitle = (title: FixedTitle) => ({
  emisor: title.issuer,
  nemotecnico: title.mnemonic,
  nominal: title.nominal,
  facial: `${title.rate} % E.A.`,
  fechaEmision: title.issued,
  fechaVencimiento: title.matures,
});

const share = ({ issuer, mnemonic, quantity, price, value }: Share) => ({
  emisor: issuer,
  nemotecnico: mnemonic,
  nominal: quantity,
  precioMercado: pesos(price),
  valorMercado: pesos(value),
});

/**
 * Only one of the two nominal amounts is filled, by the side the contract is on. Three contracts
 * at 500,000 cents show 15,000 pesos under their side and 0 under the other.
 */
const contract = ({ name, expires, quantity, buys, price, value }: Contract) => ({
  contrato: name,
  fechaVencimiento: expires,
  cantidadContratos: quantity,
  nominalCompra: buys ? pesos(price * quantity) : 0,
  nominalVenta: buys ? 0 : pesos(price * quantity),
  precioCierre: pesos(price),
  valorActual: pesos(value),
});

/**
 * The final value is the initial one plus interest; commission and vat are fixed figures that are
 * not worked into it. The day of compliance is counted from the start, so seven days from the 1st
 * end on the 8th.
 */
const repo = ({ mnemonic, type, quantity, value, interests, rate, starts, days }: LiquidityOperation) => ({
  mnemonic,
  operationType: type,
  quantity,
  initialValue: pesos(value),
  finalValue: pesos(value + interests),
  warrantyValue: pesos(value),
  eaRate: rate,
  commission: 0.35,
  vat: 19,
  operationInterests: pesos(interests),
  operationDate: starts,
  complianceDate: `${addDays(starts, days)}T00:00:00`,
  operationTerm: days,
  expirationTerm: days,
});

/**
 * Unlike a repo it has no final or warranty value, and its interest stands alone. Compliance and
 * expiration are the same day, written once with a time and once without.
 */
const transfer = ({ mnemonic, type, quantity, value, interests, rate, starts, days }: LiquidityOperation) => ({
  mnemonic,
  operationType: type,
  quantity,
  interests: pesos(interests),
  eaRate: rate,
  complianceDate: `${addDays(starts, days)}T00:00:00`,
  marketValue: pesos(value),
  operationTerm: days,
  expirationDate: addDays(starts, days),
  operationDate: starts,
});

/** One family's answer. */
const family = (name: string, answer: (holdings: Holdings) => unknown): Route => ({
  method: 'GET',
  prefix: 'portal',
  path: `/api-customer-position/commissioner/${name}`,
  query: { startDate: 'day', endDate: 'day', accountVyk: 'text' },
  answer: aboutAccount(({ holdings }) => answer(holdings)),
});

/**
 * A blocked holding stands in both lists: the position keeps all of them, and the warranty list
 * repeats those with a reason for the block, which is both the test and the text shown. The
 * average price of a share is paid divided by quantity, rounded to the cent, so 1,000,000 for 3
 * gives 333,333; a held share must therefore have a quantity above zero. Without a margin the cash
 * warranty is an empty list, not a row of zero.
 */
export const marketPosition: Route[] = [
  family('fixed-income', ({ fixed }) => ({
    position: {
      data: fixed.map((title) => ({
        ...fixedTitle(title),
        tasaCompra: title.purchaseRate,
        tasaMercado: title.marketRate,
        valor_Compra: pesos(title.paid),
        valor_a_Mercado: pesos(title.value),
        fechaCompra: title.bought,
      })),
    },
    warrantyTitles: {
      data: fixed
        .filter(({ blocked }) => blocked)
        .map((title) => ({ ...fixedTitle(title), valorMercado: pesos(title.value), motivoBloqueo: title.blocked })),
    },
    disclaimerTitles,
  })),
  family('variable-income', ({ shares }) => ({
    position: {
      data: shares.map((held) => ({
        ...share(held),
        precioCompraPonderado: pesos(Math.round(held.paid / held.quantity)),
        valorCompra: pesos(held.paid),
      })),
    },
    warrantyTitles: {
      data: shares.filter(({ blocked }) => blocked).map((held) => ({ ...share(held), motivoBloqueo: held.blocked })),
    },
    disclaimerTitles,
  })),
  family('derivatives', ({ margin, contracts }) => ({
    responseFutures: { data: contracts.map(contract) },
    responseWarrantyEffective: { data: margin ? [{ nemotecnico: 'EFECTIVO CRCC', valor: pesos(margin) }] : [] },
  })),
  family('liquidity-operations', ({ repos, transfers }) => ({
    reposAndSimultaneous: { data: repos.map(repo) },
    ttvs: { data: transfers.map(transfer) },
  })),
];
