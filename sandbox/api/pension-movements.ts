/*
 * Reports the movements of pension accounts, settled or still in process. The ledger belongs to
 * investment accounts, so ledgerOf joins those of the client and inPortfolios finds what an
 * operation does to one pension account. Both routes rest on these two: one gives a row for each
 * portfolio moved, the other a record for each operation with its portfolios inside.
 */
import { pesos, shares } from '../books/amounts.ts';
import { portfolioAmount, type PensionAccount } from '../books/holdings.ts';
import { inProcess, moved, place, type Operation } from '../books/ledger.ts';
import { asked, refusal, type Call, type Route } from '../contract.ts';
import { pensionsOf } from './pension-position.ts';

const root = '/api-movements';

const ledgerOf = ({ bank, username }: Call) => bank.accounts(username).flatMap(({ ledger }) => ledger);

/** What an operation does in each portfolio of an account. */
const inPortfolios = ({ code, portfolios }: PensionAccount, operation: Operation) =>
  portfolios
    .map(({ name }) => ({ name, value: moved(operation, place.portfolio(code, name)) }))
    .filter(({ value }) => value !== 0);

function pendingRecord(account: PensionAccount, operation: Operation) {
  const { type, day, settles, detail = '', payee } = operation;
  const changes = inPortfolios(account, operation);
  // Worked out over all portfolios of the account, not just those that move, so the rows below
  // must look up their own place.
  const percentages = shares(account.portfolios.map(portfolioAmount));
  // A recomposition only shifts money between portfolios, and its plain sum would cancel out:
  // -300,000 and 300,000 give 0. Counting only what comes in shows 300,000; other types are summed
  // with their signs.
  return {
    requestDate: day,
    applicationDate: settles,
    operationType: type,
    description: detail,
    value: pesos(changes.reduce((sum, { value }) => sum + (type === 'RECOMPOSICIÓN' ? Math.max(0, value) : value), 0)),
    status: 'EN PROCESO',
    detailAccount: {
      accountName: account.name,
      accountCode: account.code,
      nameFinancialEntity: payee?.bank,
      bankAccountNumber: payee?.number,
      typeBankAccount: payee?.type,
    },
    detailList: changes.map(({ name, value }) => {
      const index = account.portfolios.findIndex((portfolio) => portfolio.name === name);
      // The tax withheld is added to the signed value, which brings a withdrawal nearer to zero:
      // -1,000,000 with 70,000 withheld is a net of -930,000.
      return {
        alternativeName: name,
        grossValue: pesos(value),
        netValue: pesos(value + (operation.moves[place.withheld(name)] ?? 0)),
        status: 'En proceso',
        effectiveDate: settles,
        valueRecompose: pesos(portfolioAmount(account.portfolios[index]!)),
        percentageRecompose: percentages[index],
      };
    }),
  };
}

export const pensionMovements: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/fpv`,
    query: { startDate: 'day', endDate: 'day', account: 'text', productId: 'text' },
    answer: (call) => {
      // Number and product must both match, or the account counts as not found.
      const account = pensionsOf(call).find(
        ({ code, productCode }) => code === call.query.account && productCode === call.query.productId,
      );
      if (!account) return refusal('QOR00001');
      const today = call.bank.today;
      // The settling day decides whether a movement is listed, today included, while the day of
      // the operation decides which dates it falls under.
      const settled = ledgerOf(call).filter(({ settles }) => settles <= today);
      const data = asked(call, settled, ({ day }) => day).flatMap((operation) =>
        inPortfolios(account, operation).map(({ name, value }) => ({
          numeroCuenta: account.code,
          alternativa: name,
          fechaMovimiento: `${operation.day}T00:00:00`,
          operacion: operation.type,
          valorMovimiento: pesos(value),
          valorRetencion: pesos(operation.moves[place.withheld(name)] ?? 0),
        })),
      );
      return { body: { movementsFPV: { data } } };
    },
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/pending-fpv`,
    answer: (call) => {
      const open = inProcess(ledgerOf(call), call.bank.today);
      // An operation that touches two pension accounts gives a record in each, with only the
      // portfolios of that account.
      const pendingList = pensionsOf(call).flatMap((account) =>
        open
          .filter((operation) => inPortfolios(account, operation).length > 0)
          .map((operation) => pendingRecord(account, operation)),
      );
      return { body: { pendingList } };
    },
  },
];
