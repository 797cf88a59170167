import type { Route } from '../contract.ts';

const terms = {
  title: 'Términos y condiciones, enero de 2026',
  body: '<h3>1. Objeto</h3><p>Estos términos regulan el uso de la aplicación.</p><h3>2. Seguridad</h3><p>El cliente cuida sus claves y avisa al banco si las pierde.</p>',
};

export const texts: Route[] = [
  {
    method: 'GET',
    prefix: 'web',
    path: '/api-cms/content',
    query: { value: 'text' },
    answer: ({ query }) => ({ body: query.value === 'terminosycondiciones' ? [terms] : [] }),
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
