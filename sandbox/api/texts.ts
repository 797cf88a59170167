/*
 * Serves the texts and document addresses that the app shows, without looking at the client or at
 * anything the bank remembers. Content is looked up by a key among the fixed texts first; other
 * keys go to description, which writes a sentence from the data of a fund or a portfolio.
 */
import { funds, portfolios } from '../books/market.ts';
import type { Route } from '../contract.ts';

const terms = {
  title: 'Términos y condiciones, enero de 2026',
  body: '<h3>1. Objeto</h3><p>Estos términos regulan el uso de la aplicación.</p><h3>2. Seguridad</h3><p>El cliente cuida sus claves y avisa al banco si las pierde.</p>',
};

const paymentQuestions = {
  title: 'junio de 2026',
  body: '<h3>¿Es seguro pagar aquí?</h3><p>Sí. Sus datos viajan cifrados y el banco no los guarda.</p><h3>¿Cuánto tarda mi pago?</h3><p>Unos minutos. Si su banco tarda más, el pago queda <strong>pendiente</strong>.</p><h3>¿Puedo pagar con la cuenta de otra persona?</h3><p>Sí, si lo indica antes de pagar.</p>',
};

/** What the bank says about a fund or a portfolio, by its code or name; nothing about one that it doesn't know. */
function description(code: string) {
  // Funds are tried first, by their code. A portfolio is found by its name with underscores for
  // spaces, so "A B" has to be asked for as "A_B".
  const fund = funds.find((known) => known.code === code);
  if (fund) {
    return {
      title: fund.name,
      body: `Este fondo invierte en activos de riesgo ${fund.risk.toLowerCase()}. Puede retirar su dinero cualquier día hábil, y las órdenes que llegan antes de las ${fund.closingTime} cuentan como del mismo día.`,
    };
  }
  const portfolio = portfolios.find(({ name }) => name.replaceAll(' ', '_') === code);
  if (!portfolio) return [];
  return {
    title: portfolio.name,
    body: `Este portafolio del fondo de pensiones invierte a largo plazo en activos de riesgo ${portfolio.risk.toLowerCase()}.`,
  };
}

/**
 * The same route under either prefix. encodeURI turns a space in the query's values into %20 and
 * keeps the slashes of the address.
 */
const document = (prefix: Route['prefix']): Route => ({
  method: 'GET',
  prefix,
  path: '/api-cms/url-document',
  query: { documentType: 'text', fatherFund: 'text' },
  answer: ({ query: { documentType, fatherFund } }) => ({
    body: { urlDocument: encodeURI(`https://banco.example/documentos/${documentType}-${fatherFund}.pdf`) },
  }),
});

export const texts: Route[] = [
  document('portal'),
  document('web'),
  {
    method: 'GET',
    prefix: 'web',
    path: '/api-cms/content',
    query: { value: 'text' },
    // The form of the body depends on the key: a list for the fixed texts, a single object for a
    // fund or portfolio, and an empty list for a key that fits nothing.
    answer: ({ query: { value = '' } }) => {
      const lists: Record<string, object[]> = { terminosycondiciones: [terms], placetopayfaq: [paymentQuestions] };
      return { body: lists[value] ?? description(value) };
    },
  },
  {
    method: 'GET',
    prefix: 'web',
    path: '/api-disclaimers/get-disclaimer',
    answer: () => ({
      body: {
        disclaimerList: [
          { partitionKey: 'Mantenimiento', sortKey: 'Externo', text: '' },
          { partitionKey: 'Version', sortKey: 'Android', text: '3.1.3' },
          { partitionKey: 'Version', sortKey: 'Ios', text: '1.19.2' },
        ],
      },
    }),
  },
];
