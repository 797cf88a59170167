/*
 * Tells the app which statement periods it may ask for, and makes the statements as PDF. The offer
 * and the check of a request both come from monthly, so they move on together with the bank's day.
 * A single request gets its file back as base64, while a batch runs each request through the same
 * checks and answers with an e-mail address only.
 */
import { format, parseISO, subMonths } from 'date-fns';
import { es } from 'date-fns/locale';
import type { Day } from '../books/days.ts';
import { REACHED } from '../clients.ts';
import { demand, type Call, type Route, type Shape } from '../contract.ts';
import { pdf } from '../pdf.ts';
import { pensionsOf } from './pension-position.ts';

/** The last months that have ended, the newest first. */
const months = (today: Day, count: number) =>
  Array.from({ length: count }, (_, index) => subMonths(parseISO(today), index + 1));

/** The newest months, alone and together, as the app offers them. */
function monthly(today: Day) {
  // For the day 2024-03-15 the codes run from 202402 back to 202303. The current month is left
  // out, and the newest code stays first because last cuts its groups from the front.
  const codes = months(today, 12).map((month) => format(month, 'yyyyMM'));
  const last = (text: string, count: number) => ({ text, values: codes.slice(0, count) });
  return {
    values_left: [
      last('Último mes', 1),
      last('Últimos 2 meses', 2),
      last('Últimos 3 meses', 3),
      last('Últimos 12 meses', 12),
    ],
    values_right: months(today, 3).map((month) => {
      // The Spanish locale writes months in lower case, so "febrero 2024" has to become "Febrero
      // 2024".
      const text = format(month, 'MMMM yyyy', { locale: es });
      return { text: text.charAt(0).toUpperCase() + text.slice(1), values: [format(month, 'yyyyMM')] };
    }),
  };
}

/**
 * Any day in 2024 gives "2023".
 */
const lastYear = (today: Day) => String(Number(today.slice(0, 4)) - 1);

const statement: Shape = { account: 'text', documentType: 'text', fiduciary: 'text', period: 'text' };

/** The file, once the request is one that this client's app can make. */
function make(call: Call, { account, documentType, fiduciary, period }: Record<string, string>): Buffer {
  const { bank, username } = call;
  const isPension = fiduciary === 'fiduciaria';
  // Pension statements are asked for by pension code, all others by account number.
  const owned = isPension
    ? pensionsOf(call).map(({ code }) => code)
    : bank.accounts(username).map(({ vykAccount }) => vykAccount);
  // The groups overlap, so codes repeat here, which doesn't matter for a lookup. The group of
  // twelve also covers the three single months of values_right.
  const offered = monthly(bank.today).values_left.flatMap(({ values }) => values);
  // The whole year is offered for commission agent accounts only, just as the metadata route lists
  // it.
  if (!isPension) offered.push(lastYear(bank.today));
  demand(documentType === 'extracto', `there are no documents of the kind ${documentType}`);
  demand(isPension || fiduciary === 'comisionista', `${fiduciary} issues no statements`);
  demand(owned.includes(account!), `${account} is no account of this client's with the ${fiduciary}`);
  demand(offered.includes(period!), `${period} is not offered`);
  return pdf(['Qor Fendral', `Extracto de la cuenta ${account}`, `Periodo ${period}`]);
}

const root = '/api-documents';

export const documents: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/document-metadata`,
    answer: ({ bank: { today } }) => {
      const extracts = (input: object) => [{ description: 'Extractos', inputs: [input] }];
      const kinds = [
        { parentValue: 'anual', value: lastYear(today) },
        { parentValue: 'mensual', ...monthly(today) },
      ];
      return { body: { fpv: extracts(monthly(today)), commissionAgent: extracts({ inputs: kinds }) } };
    },
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: root,
    body: statement,
    answer: (call) => ({ body: { data: make(call, call.body).toString('base64') } }),
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/v2.0`,
    body: { requestSearchDocumentsList: [statement], type: 'text' },
    answer: (call) => {
      const { requestSearchDocumentsList: list, type } = call.body;
      demand(list.length > 1, 'one statement is no batch');
      for (const request of list) {
        // One type holds for the whole batch, so requests to different issuers can't be mixed in
        // it.
        demand(type === (request.fiduciary === 'fiduciaria' ? 'FVP' : 'FIC'), `${type} is not the issuer's`);
        // Called for its demands alone: the PDF it returns is dropped.
        make(call, request);
      }
      return { body: { data: 'Success', emails: [REACHED.email] } };
    },
  },
];
