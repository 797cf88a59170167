/*
 * Pays money out of fund charges to bank accounts, and keeps the list of accounts that a client
 * has registered for this. Demands stop requests that contradict the books, whereas outcomes a
 * client may really meet come back as codes. New accounts go through inscribe and payments through
 * pay, which also carries the operation out. A payment to a typed account uses both, so its answer
 * code has to tell two results at once. Closing a fund relies on the same charge check, refusal
 * and arrival dates.
 */
import type { Account } from '../bank.ts';
import { cents } from '../books/amounts.ts';
import {
  bareDocument,
  banks,
  isAccountNumber,
  listedDocuments,
  WITHOUT_INSCRIPTIONS,
  type Holder,
  type RegisteredAccount,
} from '../books/banks.ts';
import { fundOf } from '../books/holdings.ts';
import type { Operation, Payee } from '../books/ledger.ts';
import { withdraw } from '../books/withdrawal.ts';
import { aboutAccount, demand, fieldOf, refusal, withAccount, type Call, type Route, type Shape } from '../contract.ts';
import { documentName } from './catalogues.ts';

const root = '/api-transactions-commissioner';

/** The bank wants to hear nothing more of this transaction. */
export const REFUSED = 'QOR00082';
/**
 * Also the answer of checks that found no obstacle, so it doesn't by itself mean that money has
 * moved.
 */
export const DONE = 'QOR00038';

/**
 * The holder keeps the bare document, without a check digit. Comparisons with registered holders
 * and with the restrictive list depend on that form.
 */
export function holderOf(letter: string, number: string, name: string): Holder {
  const document = bareDocument(letter, number);
  demand(document, `the check digit of the tax number ${number} is missing or wrong`);
  return { letter, document, name };
}

export const isListed = ({ document }: Holder) => listedDocuments.includes(document);

/**
 * The consecutive number is what a later order sends back as destinyAccount to name this account.
 */
const registeredRecord = ({ consecutive, number, type, bank, bankCode, holder, isOwn }: RegisteredAccount) => ({
  consecutive,
  accountNumber: number,
  accountType: type,
  name: bank,
  codeBank: bankCode,
  isTitular: isOwn,
  titularName: holder.name,
  titularDocumentType: documentName(holder.letter),
  titularDocumentTypeId: holder.letter,
  titularDocumentNumber: holder.document,
});

const inscription: { [field: string]: Shape } = {
  accountNumber: 'text',
  accountType: 'text',
  bank: 'text',
  bankIdUnity: 'text',
  codePortfolio: 'text',
  holder: 'flag',
  holderDocument: 'text',
  holderDocumentType: 'text',
  holderName: 'text',
  recurrent: 'flag',
};

/** Whether somebody on the client's list may be paid. */
const beneficiaryCheck: Shape = {
  beneficiaryTypeId: 'text',
  beneficiaryNumberId: 'text',
  beneficiaryName: 'text',
  accountVyk: 'text',
  destinyUnityBank: 'text',
  amount: 'number',
};

/** The same for the holder of a typed account. */
const holderCheck: Shape = {
  company: 'text',
  application: 'text',
  transactionId: 'text',
  clientDocumentId: 'text',
  clientName: 'text',
  loteId: 'text',
  accountVyk: 'text',
};

/**
 * Only one of the two checks has this field. The same test chooses the shape and the branch of the
 * answer, so they can't disagree.
 */
const isHolderCheck = (body: unknown) => fieldOf(body, 'clientDocumentId') !== undefined;

const payDetail: { [field: string]: Shape } = {
  codDestinyBank: 'text',
  destinyAccountType: 'text',
  intCustomerAccount: 'text',
  value: 'number',
  fundAccount: 'text',
  'gmf?': 'flag',
};

/** Accounts on the client's list. */
export const listed = ({ registered }: Account) => registered.filter(({ isPassing }) => !isPassing);

/** Adds a bank account to the client's list, unless it is there already or its bank doesn't take part. */
export function inscribe(
  client: Account,
  body: Call['body'],
  holder = holderOf(body.holderDocumentType, body.holderDocument, body.holderName),
): RegisteredAccount | undefined {
  // Both numbers have to belong to the same bank; either of them alone isn't enough.
  const bank = banks.find(({ id, idUnity }) => id === body.bank && idUnity === body.bankIdUnity);
  demand(bank, `there is no bank ${body.bank} with the number ${body.bankIdUnity}`);
  // Only the visible list counts, so an account that was registered as passing can still be
  // inscribed.
  const isKnown = listed(client).some(
    ({ bankCode, number }) => bankCode === bank.idUnity && number === body.accountNumber,
  );
  const isPossible = isAccountNumber(body.accountNumber) && bank.idUnity !== WITHOUT_INSCRIPTIONS;
  // One undefined stands for all three reasons: known already, not possible, or a holder on the
  // restrictive list. Nothing has been added by then, and each caller picks its own answer.
  if (isKnown || !isPossible || isListed(holder)) return undefined;
  // With two registered accounts the next one gets 5003. Passing accounts count too, and removing
  // an entry could make a number repeat. The type is stored with one capital, so "AHORROS" becomes
  // "Ahorros". An account that isn't recurrent is marked as passing, which keeps it off the
  // visible list.
  const account: RegisteredAccount = {
    consecutive: 5001 + client.registered.length,
    bankCode: bank.idUnity,
    bank: bank.name,
    number: body.accountNumber,
    type: body.accountType[0].toUpperCase() + body.accountType.slice(1).toLowerCase(),
    holder,
    isOwn: body.holder,
    isPassing: !body.recurrent,
    isTaxFree: false,
  };
  client.registered.push(account);
  return account;
}

/** An account that the client registers by itself. Its holder's tax number comes without the check digit. */
export const registration: Shape = {
  accountNumber: 'text',
  accountType: 'text',
  bank: 'text',
  holder: 'flag',
  holderDocument: 'text',
  holderDocumentType: 'text',
  holderName: 'text',
  recurrent: 'flag',
};

/**
 * The parameter says which of a bank's two numbers the request carries in its bank field. The bank
 * found that way then supplies both numbers to inscribe.
 */
export const register = (bankNumber: 'id' | 'idUnity') =>
  withAccount((account, call) => {
    const { body } = call;
    const bank = banks.find((one) => one[bankNumber] === body.bank);
    demand(bank, `there is no bank ${body.bank}`);
    // Built directly instead of through holderOf, which would ask for a check digit that this
    // number lacks. Passing it on also keeps inscribe from working out a holder from the body.
    const holder = { letter: body.holderDocumentType, document: body.holderDocument, name: body.holderName };
    const client = call.bank.client(call.username)!;
    // The letter and the number must both match, as the number alone doesn't identify a client.
    const isOwn = holder.letter === client.letter && holder.document === client.documentNumber;
    // This stops a false claim to own the account; an account of somebody else is fine when the
    // request says so.
    demand(isOwn || !body.holder, 'the client is not the holder of the account');
    const inscribed = inscribe(account, { ...body, bank: bank.id, bankIdUnity: bank.idUnity }, holder);
    return inscribed ? { body: { id: inscribed.consecutive } } : refusal(REFUSED);
  });

/** An order has to name the charge's fund, and the account that its address names. */
export function demandCharge(account: Account, { query }: Call, { charge, portfolioCode, payDetailIN }: Call['body']) {
  const fund = fundOf(account.holdings, charge);
  demand(fund?.code === portfolioCode, `the charge ${charge} is not one of the fund ${portfolioCode}`);
  demand(fund?.account === payDetailIN.fundAccount, `${payDetailIN.fundAccount} is not the fund's account`);
  demand(payDetailIN.intCustomerAccount === query.accountVyk, 'the order names another account than its address');
}

/** Takes the money out, or says why not. */
function pay(account: Account, call: Call, body: Call['body'], payee: Payee): Operation | string {
  // The order is checked against the holdings before the account's status, so a contradictory
  // request fails even for an inactive account. The returned text is the reason why nothing was
  // paid.
  const { charge, payDetailIN } = body;
  demandCharge(account, call, body);
  if (account.statusCustomer !== 'ACTIVO') return 'Transacciones deshabilitadas';
  // A missing gmf counts as taxed; only an explicit false turns the tax off.
  const order = { charge, amount: cents(payDetailIN.value), payee, isTaxed: payDetailIN.gmf ?? true };
  const { bank } = call;
  const done = withdraw(account, order, bank.today);
  // The operation enters the books here, so callers must not carry it out again.
  if (typeof done !== 'string') bank.carryOut(account, done);
  return done;
}

/** The day on which the money arrives, as the bank's older and newer systems write it. */
export const arrival = {
  // For 2024-03-15 this gives "Fri Mar 15 2024 00:00:00 GMT-0500". Starting from noon UTC keeps
  // the date from slipping to a neighbouring day in time zones less than twelve hours away,
  // because toDateString uses the local zone.
  old: ({ settles }: Operation) => `${new Date(`${settles}T12:00:00Z`).toDateString()} 00:00:00 GMT-0500`,
  new: ({ settles }: Operation) => `${settles}T00:00:00Z`,
};

/** An order that isn't carried out has a date, too: an empty one. */
export const refuseOrder = (message: string) => ({
  body: { message: REFUSED, error: { message }, FechaCumplimiento: '0001-01-01T00:00:00' },
});

/** To an account on the client's list. */
const payRegistered = withAccount((account, call) => {
  const { body } = call;
  const { destinyAccount, codDestinyBank, destinyAccountNumber } = body.payDetailIN;
  // Passing accounts are found here as well, since an order may pay to one that the list doesn't
  // show.
  const payee = account.registered.find(({ consecutive }) => consecutive === destinyAccount);
  // An unknown account and a listed holder get the same refusal, before any other detail is
  // compared.
  if (!payee || isListed(payee.holder)) return refusal(REFUSED);
  demand(codDestinyBank === payee.bankCode, `${codDestinyBank} is not the bank of account ${destinyAccount}`);
  demand(destinyAccountNumber === payee.number, `${destinyAccountNumber} is not the number of ${destinyAccount}`);
  const { letter, document } = payee.holder;
  // The typed document is reduced to its bare form before it is compared with the stored one.
  demand(bareDocument(letter, body.titularDocumentNumber) === document, `${document} is the holder of the account`);
  const done = pay(account, call, body, payee);
  if (typeof done === 'string') return refuseOrder(done);
  return { body: { message: DONE, FechaCumplimiento: arrival.new(done) } };
});

/** To an account that was typed for this one payment, and that may join the list. */
const payTyped = withAccount((account, call) => {
  // The request describes one account twice, once to register it and once to pay to it. The
  // demands below make sure that both halves mean the same bank, holder and type.
  const { inscriptionRequest: typed, transactionWithdrawalRequest: order } = call.body;
  const holder = holderOf(typed.holderDocumentType, typed.holderDocument, typed.holderName);
  const bank = banks.find(({ idUnity }) => idUnity === order.payDetailIN.codDestinyBank);
  demand(bank, `there is no bank ${order.payDetailIN.codDestinyBank}`);
  demand(typed.bankIdUnity === bank.idUnity && typed.bank === bank.id, 'the two halves name different banks');
  demand(typed.holderDocument === order.titularDocumentNumber, 'the two halves name different holders');
  demand(typed.accountType === order.payDetailIN.destinyAccountType.toUpperCase(), 'the types of account differ');
  // Ends the request before any money moves and before the account can join the list.
  if (isListed(holder) || !isAccountNumber(typed.accountNumber)) return { body: { message: REFUSED } };

  // The payee is put together from the typed data, so the payment doesn't depend on the account
  // being registered.
  const done = pay(account, call, order, { bank: bank.name, number: typed.accountNumber, type: typed.accountType });
  // Registering is tried whether or not the payment went through, but only for a recurrent
  // account.
  const isInscribed = typed.recurrent && inscribe(account, typed) !== undefined;
  // Without a payment, QOR00083 says that the account did join the list, and the refusal code that
  // it didn't.
  if (typeof done === 'string') {
    const data = { transactionResponse: { FechaCumplimiento: '' } };
    return { body: { message: isInscribed ? 'QOR00083' : REFUSED, data } };
  }
  // The payment has gone through in all three cases. DONE means the account also joined the list,
  // QOR00073 that it was meant to but didn't, for example because it was there already, and
  // QOR00081 that nobody asked for it.
  const message = typed.recurrent ? (isInscribed ? DONE : 'QOR00073') : 'QOR00081';
  return { body: { message, data: { transactionResponse: { FechaCumplimiento: arrival.old(done) } } } };
});

/** An account that an order pays to by its number. */
const inscribeForOrder = withAccount((account, { body }) => {
  const known = ({ bankCode, number }: RegisteredAccount) =>
    bankCode === body.bankIdUnity && number === body.accountNumber;
  // An account that is on the list already makes inscribe return undefined. Looking it up then
  // gives its existing number, so repeating the request doesn't fail or add a second entry.
  const inscribed = inscribe(account, body) ?? listed(account).find(known);
  return inscribed ? { body: { id: inscribed.consecutive, gmfApply: true } } : refusal(REFUSED);
});

/**
 * Each route built here requires accountVyk in its address, which demandCharge compares with the
 * account named in the order.
 */
const post = (path: string, body: Route['body'], answer: Route['answer']): Route => ({
  method: 'POST',
  prefix: 'portal',
  path: `${root}/${path}`,
  query: { accountVyk: 'text' },
  body,
  answer,
});

export const fundWithdrawal: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-customer-internal/accounts-bank',
    query: { accountVyk: 'text' },
    answer: aboutAccount((account) => {
      const data = listed(account).map(registeredRecord);
      // An empty list is sent as null, not as an empty array.
      return { accountBankResponse: { data: data.length ? data : null } };
    }),
  },
  post(
    'verify-gmf',
    { typeId: 'text', numberId: 'text', codePortfolio: 'text', bankIdUnity: 'text' },
    aboutAccount(({ registered }, { body }) => {
      // Only the document matters here, brought to the form in which registered holders are
      // stored.
      const { document } = holderOf(body.typeId, body.numberId, '');
      const isFree = registered.some(
        ({ isTaxFree, holder, bankCode }) => isTaxFree && holder.document === document && bankCode === body.bankIdUnity,
      );
      // The data field is true when the tax applies. One tax-free account of this holder at this
      // bank is enough to make it false.
      return { message: DONE, data: !isFree };
    }),
  ),
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/verify-transaction`,
    body: (body) => (isHolderCheck(body) ? holderCheck : beneficiaryCheck),
    answer: ({ bank, username, body }) => {
      if (isHolderCheck(body)) return { body: { isReported: listedDocuments.includes(body.clientDocumentId) } };
      // An unknown client account yields undefined and fails the demand below, just like a
      // beneficiary who isn't registered at that bank.
      const payee = bank
        .account(username, body.accountVyk)
        ?.registered.find(
          ({ holder, bankCode }) => holder.document === body.beneficiaryNumberId && bankCode === body.destinyUnityBank,
        );
      demand(payee, 'the beneficiary has no such account on the list');
      // The restrictive list is reported through the message code here, whereas the holder check
      // above answers with a plain flag.
      return { body: { message: isListed(payee.holder) ? REFUSED : DONE } };
    },
  },
  post(
    'inscriptionV2',
    (body: unknown) => (fieldOf(body, 'codePortfolio') === undefined ? registration : inscription),
    (call) => (call.body.codePortfolio === undefined ? register('idUnity')(call) : inscribeForOrder(call)),
  ),
  post(
    'withdrawal',
    {
      charge: 'text',
      payDetailIN: {
        ...payDetail,
        destinyAccount: 'number',
        destinyAccountNumber: 'text',
        destinyCustomerType: 'text',
        destinyCustomerNumber: 'text',
      },
      portfolioCode: 'text',
      titularDocumentNumber: 'text',
      titularName: 'text',
    },
    payRegistered,
  ),
  post(
    'withdrawal-operations',
    {
      inscriptionRequest: { ...inscription, bankDescription: 'text', bankIdLess: 'text', accountCustomName: 'text' },
      transactionWithdrawalRequest: {
        charge: 'text',
        payDetailIN: { ...payDetail, 'destinyAccount?': 'number' },
        portfolioCode: 'text',
        titularDocumentNumber: 'text',
        titularName: 'text',
      },
    },
    payTyped,
  ),
];
