/*
 * Closes charges by paying them out to a registered bank account, and transfers money from a
 * charge to another charge or to a fund that opens. In both cases a function of the books returns
 * either an operation or a text that says why there is none, and only an operation may reach
 * bank.carryOut. Asking about a transfer and applying it share one handler, so they pass the same
 * checks and differ only in the last step.
 */
import { cents } from '../books/amounts.ts';
import { bareDocument } from '../books/banks.ts';
import { fundOf } from '../books/holdings.ts';
import { funds } from '../books/market.ts';
import { transfer } from '../books/transfer.ts';
import { chargeState, close } from '../books/withdrawal.ts';
import { demand, fieldOf, refusal, withAccount, type Call, type Route, type Shape } from '../contract.ts';
import { arrival, demandCharge, DONE, isListed, refuseOrder } from './fund-withdrawal.ts';

const root = '/api-transactions-commissioner';

const charge: { [field: string]: Shape } = {
  charge: 'text',
  payDetailIN: {
    codDestinyBank: 'text',
    destinyAccount: 'number',
    fundAccount: 'text',
    gmf: 'flag',
    intCustomerAccount: 'text',
    value: 'number',
  },
  portfolioCode: 'text',
};

/**
 * The holder's name marks the longer form of the request. The route uses this test to choose the
 * shape and the handler uses it to decide whether to check the document, so the two must agree.
 */
const isToTyped = (body: unknown) => fieldOf(body, 'titularName') !== undefined;

/** Closes a charge and pays out all that is in it. */
const cancellation = withAccount((account, call) => {
  const { body, bank } = call;
  demandCharge(account, call, body);
  const { destinyAccount, codDestinyBank, value, gmf } = body.payDetailIN;
  // This searches all registered accounts, including the passing ones that the client's list
  // leaves out.
  const payee = account.registered.find(({ consecutive }) => consecutive === destinyAccount);
  demand(payee, `the client has no account ${destinyAccount}`);
  demand(codDestinyBank === payee.bankCode, `${codDestinyBank} is not the bank of account ${destinyAccount}`);
  if (isToTyped(body)) {
    // The document is brought to its bare form first, because the registered holder's document is
    // kept that way.
    const document = bareDocument(payee.holder.letter, body.titularDocumentNumber);
    demand(document === payee.holder.document, `${payee.holder.document} is the holder of the account`);
  }
  // From here on the request is consistent, and what stops it is a refusal with a message the app
  // can show.
  if (isListed(payee.holder)) return refuseOrder('El titular de la cuenta está en una lista restrictiva');
  if (account.statusCustomer !== 'ACTIVO') return refuseOrder('Transacciones deshabilitadas');
  const done = close(account, { charge: body.charge, amount: cents(value), payee, isTaxed: gmf }, bank.today);
  // A text is the reason for failure, so this test has to come before carryOut.
  if (typeof done === 'string') return refuseOrder(done);
  bank.carryOut(account, done);
  return { body: { message: DONE, FechaCumplimiento: arrival.new(done) } };
});

const transferOrder = (body: unknown): Shape => {
  // A fund that opens has no charge yet: its number is a plain 0.
  const target = fieldOf(body, 'typeTransferDestination') === 'AP' ? 'number' : 'text';
  return {
    codePortfolioDestiny: 'text',
    codePortfolioOrigin: 'text',
    intClientAccount: 'text',
    observation: target,
    orderDestination: target,
    orderOrigin: 'text',
    typeTransferDestination: 'text',
    typeTransferOrigin: 'text',
    value: 'number',
    vchCodTypeDocument: 'text',
  };
};

/** Both transfer requests have the same body: the first one only asks whether the transfer is possible. */
const transferRoute = (path: string, isApplied: boolean): Route => ({
  method: 'POST',
  prefix: 'portal',
  path: `${root}/${path}`,
  body: transferOrder,
  answer: ({ bank, username, body }: Call) => {
    const account = bank.account(username, body.intClientAccount);
    if (!account) return refusal('QOR00001');
    const { orderOrigin: source, orderDestination, codePortfolioOrigin, codePortfolioDestiny } = body;
    // The target is a fund when the order names charge 0, and otherwise the text of an existing
    // charge. The type of the value tells the two cases apart from here on.
    const target = orderDestination === 0 ? funds.find(({ code }) => code === codePortfolioDestiny) : orderDestination;
    demand(target, `there is no fund ${codePortfolioDestiny}`);
    demand(fundOf(account.holdings, source)?.code === codePortfolioOrigin, `${source} is no charge of that fund`);
    // An existing charge must belong to the named destination fund; a fund found by that same code
    // needs no such check.
    if (typeof target === 'string') {
      demand(fundOf(account.holdings, target)?.code === codePortfolioDestiny, `${target} is no charge of that fund`);
    }
    demand(body.observation === orderDestination, 'the observation names another charge');
    const amount = cents(body.value);
    // Moving all that can be cancelled is a closing, anything else a partial withdrawal. If
    // cancellable is 500, an amount of 500 must come as CA and one of 499 as RT.
    const isWhole = amount === chargeState(account, source, bank.today).cancellable;
    demand(body.typeTransferOrigin === (isWhole ? 'CA' : 'RT'), 'the amount contradicts the type of the transfer');

    // An inactive account gives a text just as a failed transfer does, so one test below handles
    // both.
    const done =
      account.statusCustomer === 'ACTIVO'
        ? transfer(account, { source, target, amount }, bank.today)
        : 'Transacciones deshabilitadas';
    if (typeof done === 'string') return { body: { factible: false, respuesta: done } };
    // The question ends here with the operation dropped; only an order that is applied goes on to
    // the ledger.
    if (!isApplied) return { body: { factible: true } };
    bank.carryOut(account, done);
    return { body: { factible: true, operacionResponseDestino: { FechaCumplimiento: arrival.old(done) } } };
  },
});

export const fundClosing: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/cancellation`,
    query: { accountVyk: 'text' },
    // The shape follows the request: the holder's document and name are required together or not
    // at all.
    body: (body) => (isToTyped(body) ? { ...charge, titularDocumentNumber: 'text', titularName: 'text' } : charge),
    answer: cancellation,
  },
  transferRoute('verify-transfer', false),
  transferRoute('apply-transfer', true),
];
