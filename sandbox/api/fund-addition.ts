/*
 * Takes orders that put money into funds, either into a charge the account has or into a fund that
 * it opens. Both orders compare the fund named in the request with the one found in the books,
 * then pass the booking to orderPayment as a function. Opening also needs the client's acceptance
 * of the regulation, which another route here records under the username and which must therefore
 * come first.
 */
import { add, enter, offered } from '../books/addition.ts';
import { cents, pesos } from '../books/amounts.ts';
import { fundOf } from '../books/holdings.ts';
import { funds, type Fund } from '../books/market.ts';
import { aboutAccount, demand, refusal, type Call, type Route, type Shape } from '../contract.ts';
import { orderPayment } from './payments.ts';

const root = '/api-transactions-commissioner';

const order: { [field: string]: Shape } = {
  accountContributionOrigin: 'text',
  fatherFund: 'text',
  fundAccount: 'text',
  value: 'number',
  intCustomerAccount: 'text',
  portfolioCode: 'text',
};

/**
 * Also rejects a fund that wasn't found: its fields read as undefined, which can't equal the texts
 * that the body's shape requires. That is what lets callers use the fund without a further test.
 */
function demandFund({ body }: Call, fund: Fund | undefined): asserts fund is Fund {
  demand(fund?.code === body.portfolioCode, `${body.portfolioCode} is not the fund's code`);
  demand(fund?.account === body.fundAccount, `${body.fundAccount} is not the fund's account`);
  demand(fund?.father === body.fatherFund, `${body.fatherFund} is not the fund's parent`);
}

/**
 * Only a missing rate becomes "N/D"; a rate of 0 is still shown as "0%".
 */
const yieldText = (rate: number | undefined) => (rate === undefined ? 'N/D' : `${rate}%`);

/**
 * The yields are read by position: index 0 is the last month and index 2 the last year, the same
 * order that the fund position relies on.
 */
const offerRecord = (fund: Fund) => ({
  vchPortfolioCode: fund.code,
  fundName: fund.name,
  fatherFund: fund.father,
  fundAccount: fund.account,
  minimumAmount: pesos(fund.minimum),
  profitabilityLastYear: yieldText(fund.yields?.[2]),
  profitabilityLastMonth: yieldText(fund.yields?.[0]),
  risk: fund.risk,
  unitValue: fund.unitValue,
  fundValue: pesos(fund.size),
  closingTime: fund.closingTime,
});

const post = (path: string, body: Shape, answer: Route['answer']): Route => ({
  method: 'POST',
  prefix: 'portal',
  path,
  body,
  answer,
});

export const fundAddition: Route[] = [
  post(`${root}/add`, { ...order, charge: 'text' }, (call) => {
    const { bank, username, body } = call;
    const account = bank.account(username, body.intCustomerAccount);
    if (!account) return refusal('QOR00001');
    // The fund is looked up through the charge, so the codes in the body must match what the
    // account really holds there.
    demandFund(call, fundOf(account.holdings, body.charge));
    const amount = cents(body.value);
    // Nothing is booked at this point: the function is handed over with the account and the
    // amount, and add runs only if it is called.
    const operation = () => add(account, body.charge, amount, bank.today);
    return orderPayment(call, { into: 'funds', account, amount, operation });
  }),
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/basic-information/opening`,
    query: { accountVyk: 'text', transactionType: 'text' },
    answer: aboutAccount((account, { query }) => {
      const type = query.transactionType!;
      // Both types get the same list; the value is checked but doesn't change the answer.
      demand(['AP', 'TR-AP'].includes(type), `query.transactionType is neither AP nor TR-AP`);
      return { openingFundList: offered(account).map(offerRecord) };
    }),
  },
  post(
    '/api-customer-profile/requirements/accept-requirement',
    { decision: 'text', requirement: 'text', version: 'text' },
    ({ bank, username, body: { decision, requirement } }) => {
      // Both texts must match exactly, or no acceptance is recorded.
      demand(
        decision === 'ACEPTADO' && requirement === 'Reglamento del Fondo',
        'this is no acceptance of a regulation',
      );
      bank.acceptRegulation(username);
      return { body: { message: 'QOR00038' } };
    },
  ),
  post(`${root}/opening`, { ...order, charge: 'number', fundName: 'text' }, (call) => {
    const { bank, username, body } = call;
    const account = bank.account(username, body.intCustomerAccount);
    if (!account) return refusal('QOR00001');
    // A fund to be opened is sought by name among all the funds on the market, not in the
    // account's holdings; demandFund then compares its code, account and parent.
    const fund = funds.find(({ name }) => name === body.fundName);
    demandFund(call, fund);
    // The charge is the number 0 here, whereas an addition names its charge as text.
    demand(body.charge === 0, 'a new fund has no charge yet');
    demand(bank.hasAcceptedRegulation(username), 'the client has not accepted the regulation');
    const amount = cents(body.value);
    const operation = () => enter(account, fund, amount, bank.today);
    return orderPayment(call, { into: 'funds', account, amount, operation });
  }),
];
