/*
 * Takes a withdrawal from a pension account through its steps. basicInfo shows what can be taken,
 * claimLiquidation works out a claim and keeps it in bank.claims under the username, and one of
 * two confirmations pays it to a bank account, either from the client's list or typed in. A
 * confirmation must repeat the claim's number, account, pay day and amount. Requests that
 * contradict themselves stop at a demand, while obstacles the client should read about come back
 * as a message.
 */
import type { Account } from '../bank.ts';
import { cents, pesos, sum } from '../books/amounts.ts';
import { banks, isAccountNumber, WITHOUT_PENSIONS, type Holder } from '../books/banks.ts';
import { pensionAmount, type PensionAccount } from '../books/holdings.ts';
import { contingentTax, DAILY_MAXIMUM, daysToSell, portfolioCode } from '../books/market.ts';
import { claimed, liquidate, payClaim, portfolioState, type Claim } from '../books/pension.ts';
import { demand, refusal, type Answer, type Call, type Route, type Shape } from '../contract.ts';
import { lists } from './catalogues.ts';
import { DONE, holderOf, inscribe, isListed, listed, REFUSED, register, registration } from './fund-withdrawal.ts';

const root = '/api-transactions-fpv/withdrawal';

/** The payment is made, and its bank account is not on the client's list. */
const NOT_INSCRIBED = 'QOR00080';

/** The types that take whole portfolios. */
const WHOLE = ['110_0', '130', '110'];

/**
 * The catalogue must exist under that name; a missing one throws instead of giving false.
 */
const isItemOf = (catalogue: string, id: string) =>
  (lists[catalogue] as { id: string }[]).some((item) => item.id === id);

/** The pension account of that number, with the client's account that it belongs to. */
export function pensionOf({ bank, username }: Call, code: string): { account: Account; pension: PensionAccount } {
  // The inner search cannot fail afterwards, because the account was picked for holding that very
  // number.
  const account = bank.accounts(username).find(({ holdings }) => holdings.pensions.some((held) => held.code === code));
  demand(account, `the client has no pension account ${code}`);
  return { account, pension: account.holdings.pensions.find((held) => held.code === code)! };
}

/** Whether a withdrawal of the client's is still open. */
export const isClaiming = ({ bank, username }: Call): boolean =>
  bank.claims.has(username) || bank.accounts(username).some(({ pensioner }) => pensioner === 'claiming');

/** On the next workday only what is sold by then can be paid. */
const isPaidOn = (payDay: string | undefined, portfolio: string) =>
  payDay !== 'DIA_DE_PAGO_001' || daysToSell(portfolio) === 1;

function basicInfo({ bank, username, query: { withdrawalType = '', payDay } }: Call) {
  demand(isItemOf('DigitalTipoRetiroPensiones', withdrawalType), `${withdrawalType} is no type of withdrawal`);
  // The pay day may be left out, and isPaidOn then lets every portfolio through.
  demand(payDay === undefined || isItemOf('DiaDePago', payDay), `${payDay} is no pay day`);
  const accounts = bank.accounts(username);
  // One barred account is enough to stop the answer for all of them.
  if (accounts.some(({ pensioner }) => pensioner === 'barred')) {
    return { error: { message: 'Sus cuentas de pensión tienen una restricción para retiros' } };
  }
  const records = accounts.flatMap((account) =>
    account.holdings.pensions.map((pension) => {
      // A portfolio that cannot be sold by the chosen day is left out of the rows and the
      // available balance, but the total balance below still counts it.
      const states = pension.portfolios
        .map((portfolio) => ({ portfolio, ...portfolioState(account, pension.code, portfolio, bank.today) }))
        .filter(({ portfolio }) => isPaidOn(payDay, portfolio.name));
      // A locked portfolio adds nothing to what is available, though its own row still shows its
      // amount and is marked as not enabled. With 500,000 cents open and 300,000 locked, the
      // account offers 5,000 pesos.
      return {
        accountCode: pension.code,
        accountName: pension.name,
        totalBalance: pesos(pensionAmount(pension)),
        availableBalance: pesos(sum(states.map(({ available, isLocked }) => (isLocked ? 0 : available)))),
        alternatives: states.map(({ portfolio, parts, available, unavailable, isLocked }) => ({
          id: portfolioCode(portfolio.name),
          name: portfolio.name,
          enable: !isLocked,
          paymentDay: String(daysToSell(portfolio.name)),
          availableBalance: pesos(available),
          balanceWithoutContingentRetention: pesos(parts.free),
          balanceContingentRetention: pesos(parts.retained),
          exemptBalance: pesos(parts.exempt),
          contingentRetention: pesos(contingentTax(parts.retained)),
          balanceNotAvailable: pesos(unavailable),
        })),
      };
    }),
  );
  return {
    // Good answers may have an empty one, too.
    error: { message: '' },
    exemptIndicator: accounts.some(({ pensioner }) => pensioner === 'exempt'),
    maxAmount: pesos(DAILY_MAXIMUM),
    totalBalanceAccounts: pesos(sum(accounts.flatMap(({ holdings }) => holdings.pensions).map(pensionAmount))),
    accounts: records,
  };
}

/**
 * The array around one shape means a list of such items. The claim and the confirmation from the
 * client's list both send it.
 */
const alternatives: Shape = [{ id: 'text', name: 'text', withdrawalValue: 'number', flagCancelAlternative: 'number' }];

/** Works a withdrawal out. A newer one takes the place of the one before. */
function claimLiquidation(call: Call): Answer {
  const { bank, username, body } = call;
  const { account, pension } = pensionOf(call, body.accountNumber);
  const wanted: Call['body'][] = body.alternativesWithdrawal;
  // This one flag rules three things: the pay day allowed, the flag expected on each portfolio and
  // how the claim is worked out.
  const isWhole = WHOLE.includes(body.withdrawalType);
  demand(isItemOf('DigitalTipoRetiroPensiones', body.withdrawalType), 'the type of withdrawal is unknown');
  demand(isItemOf('DigitalMecanismoAgotamiento', body.mechanismDepletion), 'the mechanism is unknown');
  demand(isItemOf('DiaDePago', body.payDay), 'the pay day is unknown');
  // The only day accepted for whole portfolios, whatever the single ones would allow.
  demand(!isWhole || body.payDay === 'DIA_DE_PAGO_002', 'whole portfolios are not paid on the next workday');
  // Number, name and flag of a portfolio say the same thing in different ways, so each is checked
  // against the others before any amount is read.
  for (const { id, name, flagCancelAlternative } of wanted) {
    demand(isPaidOn(body.payDay, name), `${name} is not paid on the next workday`);
    demand(id === portfolioCode(name), `${id} is not the number of ${name}`);
    demand(flagCancelAlternative === (isWhole ? 1 : 0), 'the flag of a portfolio contradicts the type of withdrawal');
  }
  // Keyed by name, so a portfolio sent twice keeps only its last amount.
  const amounts = Object.fromEntries(wanted.map(({ name, withdrawalValue }) => [name, cents(withdrawalValue)]));
  // Compared in cents, because fractions of pesos do not add up exactly: 0.1 and 0.2 miss 0.3,
  // while 10 and 20 make 30.
  demand(sum(Object.values(amounts)) === cents(body.totalValueWithdrawal), 'the portfolios do not add up to the total');

  // Any other mechanism in the catalogue means that the exempt part does not go first.
  const exemptFirst = body.mechanismDepletion === 'MECANISMO_AGOTAMIENTO_001';
  const claim = liquidate(account, { account: pension, amounts, isWhole, exemptFirst }, bank.today);
  // Text instead of a claim is the reason why there is none. Returning here takes no claim number
  // and leaves an earlier claim as it was.
  if (typeof claim === 'string') return { body: { error: { message: claim } } };
  const number = bank.nextClaim();
  // The pay day is kept beside the claim because the confirmation has to name the same one.
  bank.claims.set(username, { number, claim, payDay: body.payDay });
  // The net is what remains after both retentions: 1,000,000 cents gross less 70,000 and 5,000
  // leaves 925,000, shown as 9,250 pesos.
  return {
    body: {
      claimNumber: number,
      alternativesClaimLiquidation: claim.portfolios.map(({ name, gross, contingent, performance }) => ({
        name,
        liquidatedGrossValue: pesos(gross),
        liquidatedNetValue: pesos(gross - contingent - performance),
        retentionLiquidatedContingent: pesos(contingent),
        retentionLiquidatedPerformance: pesos(performance),
        paymentDate: `${claim.pays}T00:00:00`,
      })),
    },
  };
}

/**
 * The fields that both confirmations have in common. The second names are spelt differently in the
 * two requests, so each route adds its own.
 */
const confirmation: { [field: string]: Shape } = {
  accountBankDestinyCode: 'text',
  accountBankDestinyNumber: 'text',
  accountBankDestinyType: 'text',
  accountNumber: 'text',
  claimNumber: 'number',
  totalWithdrawal: 'number',
  payDay: 'text',
  accountThirdPartyBusinessName: 'text',
  accountThirdPartyFirstName: 'text',
  accountThirdPartyFirstLastName: 'text',
  accountThirdPartyIdentificationType: 'text',
  accountThirdPartyIdentificationNumber: 'text',
};

/** The client's open claim; nothing if the order is about another one. */
function findClaim({ bank, username }: Call, order: Call['body']): Claim | undefined {
  const open = bank.claims.get(username);
  // Also covers a client with no claim at all, since a missing number never equals the one sent.
  // From here on the claim is there.
  if (open?.number !== order.claimNumber) return undefined;
  // With the right number, any other difference is a contradiction in the request and not just an
  // unknown claim.
  demand(open!.claim.account.code === order.accountNumber, 'the claim belongs to another account');
  demand(open!.payDay === order.payDay, 'the claim is paid on another day');
  demand(claimed(open!.claim) === cents(order.totalWithdrawal), 'the claim is about another amount');
  return open!.claim;
}

/** Pays a claim out, unless somebody may not be paid: then it stays open. */
function pay(call: Call, order: Call['body'], holder: Holder, bankCode: string): boolean {
  const claim = findClaim(call, order);
  const { account } = pensionOf(call, order.accountNumber);
  const { accountBankDestinyNumber: number, accountBankDestinyType: type } = order;
  // The number must have a valid form, the holder must not be listed, and the bank must be one
  // that takes pensions.
  const isPayable = isAccountNumber(number) && !isListed(holder) && bankCode !== WITHOUT_PENSIONS;
  // Every reason not to pay is weighed before anything changes, so the claim can still be
  // confirmed with another bank account.
  if (!claim || !isPayable || account.statusCustomer !== 'ACTIVO') return false;
  // Both callers have already found the bank in this table, so the search succeeds.
  const payee = { bank: banks.find(({ idUnity }) => idUnity === bankCode)!.name, number, type };
  // Removed before the money moves, so that the same claim cannot be confirmed a second time.
  call.bank.claims.delete(call.username);
  call.bank.carryOut(account, payClaim(claim, payee, call.bank.today));
  return true;
}

/** Accounts of the client's list, each once: several investment accounts may have it. */
function registeredOf({ bank, username }: Call) {
  const all = bank.accounts(username).flatMap(listed);
  // Accounts are the same if their numbers are, and the first one found stays.
  return all.filter((account, index) => all.findIndex(({ number }) => number === account.number) === index);
}

/**
 * A bank goes by its idHeinsohn, or by its plain id where that is empty. The list of accounts
 * sends out codes by the same rule, so a code taken from there leads back to its bank.
 */
const bankByPensionCode = (code: string) => banks.find(({ id, idHeinsohn }) => code === (idHeinsohn || id));

/**
 * The request repeats details of an account that the bank already has. They must all agree with
 * the list, and the payment uses the holder and bank from the list.
 */
function confirmRegistered(call: Call): Answer {
  const { body } = call;
  const payee = registeredOf(call).find(({ number }) => number === body.accountBankDestinyNumber);
  demand(payee, `the client has no account ${body.accountBankDestinyNumber}`);
  demand(bankByPensionCode(body.accountBankDestinyCode)?.idUnity === payee.bankCode, 'the account is at another bank');
  // The list is sent with its types in capitals, so they come back that way.
  demand(payee.type.toUpperCase() === body.accountBankDestinyType, 'the account is of another type');
  demand(payee.holder.document === body.accountThirdPartyIdentificationNumber, 'the account is somebody else’s');
  const operationSuccess = pay(call, body, payee.holder, payee.bankCode);
  const message = operationSuccess ? DONE : REFUSED;
  // The message is always under data; a failed payment repeats it under error.
  return { body: { operationSuccess, data: { message }, ...(!operationSuccess && { error: { message } }) } };
}

/**
 * The request has two halves, one about inscribing the account and one about paying the claim, and
 * they must fit together before anything is done.
 */
function confirmTyped(call: Call): Answer {
  const { inscriptionAccount: wish, confirmClaimPayment: order } = call.body;
  const bank = banks.find(({ id }) => id === wish.bank);
  demand(bank, `there is no bank ${wish.bank}`);
  // One half gives the plain id and the other the pension code, so both are resolved and must
  // reach the same entry of the table.
  demand(bankByPensionCode(order.accountBankDestinyCode) === bank, 'the two halves name different banks');
  const letter = order.accountThirdPartyIdentificationType;
  const number = order.accountThirdPartyIdentificationNumber;
  const holder = holderOf(letter, number, order.accountThirdPartyBusinessName.trim());
  const client = call.bank.client(call.username)!;
  // Letter and document both have to match; the same number under another kind of document is
  // another person.
  const isOwn = letter === client.letter && holder.document === client.documentNumber;
  // The client's own statement is tested against the documents, in both directions.
  demand(wish.holder === isOwn, `the client is ${isOwn ? '' : 'not '}the holder of the account`);
  const operationSuccess = pay(call, order, holder, bank.idUnity);
  // Without the wish to inscribe this is false, and inscribe is not called. Otherwise anything but
  // undefined counts as success. The account goes on the list of the investment account that owns
  // the pension.
  const inscriptionSuccess =
    wish.inscription &&
    inscribe(pensionOf(call, order.accountNumber).account, {
      bank: bank.id,
      bankIdUnity: bank.idUnity,
      accountNumber: order.accountBankDestinyNumber,
      accountType: order.accountBankDestinyType,
      holderDocumentType: letter,
      holderDocument: number,
      holderName: holder.name,
      holder: isOwn,
      recurrent: true,
    }) !== undefined;
  const message = wish.inscription && !inscriptionSuccess ? NOT_INSCRIBED : operationSuccess ? DONE : REFUSED;
  return { body: { data: { message, inscriptionSuccess, operationSuccess } } };
}

/**
 * Serves the POST routes under the withdrawal root; those with a query or another path are written
 * out in full.
 */
const post = (path: string, body: Shape, answer: Route['answer']): Route => ({
  method: 'POST',
  prefix: 'portal',
  path: `${root}/${path}`,
  body,
  answer,
});

/**
 * Cancelling rests on delete, which is true only if there was a claim, so cancelling twice is
 * refused the second time.
 */
export const pensionWithdrawal: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/basic-info`,
    query: { 'payDay?': 'text', withdrawalType: 'text' },
    answer: (call) => ({ body: basicInfo(call) }),
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-transactions-fpv/pending-claims',
    // Also true for an account marked as claiming, even when bank.claims holds nothing for the
    // client.
    answer: (call) => ({ body: { claimPending: isClaiming(call) } }),
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-customer/fpv/accounts-bank-mobile',
    answer: (call) => {
      const data = registeredOf(call).map(({ holder, type, bank, bankCode, number, isOwn }) => {
        // Each listed account must have a bank from the table, or reading its codes would throw.
        const { id, idHeinsohn } = banks.find(({ idUnity }) => idUnity === bankCode)!;
        return {
          titular: holder.name,
          nombre: bank,
          tipoCuenta: type.toUpperCase(),
          numeroCuenta: number,
          accountNumber: number,
          accountNumberUnity: number,
          codeBank: id,
          heinsohnBank: idHeinsohn || id,
          esClienteTitular: isOwn ? 'Si' : 'No',
          tipoDocumentoTitularCuenta: holder.letter,
          numeroDocumentoTitularCuenta: holder.document,
        };
      });
      // A client without listed accounts gets null here, not an empty list.
      return { body: { accountBankResponse: { data: data.length ? data : null } } };
    },
  },
  post(
    'claim-liquidation',
    {
      accountNumber: 'text',
      alternativesWithdrawal: alternatives,
      'titularDocumentNumber?': 'text',
      'titularName?': 'text',
      totalValueWithdrawal: 'number',
      withdrawalType: 'text',
      mechanismDepletion: 'text',
      payDay: 'text',
    },
    claimLiquidation,
  ),
  post(
    'confirm-claim-payment',
    {
      ...confirmation,
      accountThirdPartySecundName: 'text',
      accountThirdPartySecundLastName: 'text',
      alternativesWithdrawal: alternatives,
    },
    confirmRegistered,
  ),
  post(
    'unregistered-accounts',
    {
      inscriptionAccount: {
        bank: 'text',
        bankDescription: 'text',
        holder: 'flag',
        recurrent: 'flag',
        inscription: 'flag',
        accountCustomName: 'text',
      },
      confirmClaimPayment: {
        ...confirmation,
        accountThirdPartySecondName: 'text',
        accountThirdPartySecondLastName: 'text',
      },
    },
    confirmTyped,
  ),
  {
    method: 'POST',
    prefix: 'portal',
    path: '/api-transactions-fpv/inscription-integration',
    query: { accountVyk: 'text' },
    body: registration,
    answer: register('id'),
  },
  post(
    'cancel-withdrawal',
    { 'accountBankDestinyNumber?': 'text', 'numberRequestPayment?': 'text' },
    ({ bank, username }) => (bank.claims.delete(username) ? { body: { message: DONE } } : refusal('QOR00001')),
  ),
];
