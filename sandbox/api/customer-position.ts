import { FPV } from '../clients.ts';
import { refusal, type Route } from '../contract.ts';

const root = '/api-customer-position';

/** Each amount's share of all of them in percent, with two decimals; together they are 100. */
function shares(amounts: number[]): number[] {
  const total = amounts.reduce((sum, amount) => sum + amount, 0);
  const exact = amounts.map((amount) => (total ? (amount / total) * 10000 : 0));
  const whole = exact.map(Math.floor);
  const missing = total ? 10000 - whole.reduce((sum, share) => sum + share, 0) : 0;
  const largestRests = exact.map((_, index) => index).sort((a, b) => (exact[b]! % 1) - (exact[a]! % 1));
  for (const index of largestRests.slice(0, missing)) whole[index]! += 1;
  return whole.map((share) => share / 100);
}

export const customerPosition: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/consolidated/v4.0`,
    query: { 'accountVyk?': 'text', 'originVyk?': 'text' },
    answer: ({ bank, username, query }) => {
      const { accounts } = bank.client(username)!;
      const active = query.accountVyk
        ? accounts?.find((account) => account.vykAccount === query.accountVyk)
        : accounts?.[0];
      if (accounts && !active) return refusal('QOR00001');
      const groups = active?.groups ?? [];
      const total = groups.reduce((sum, [, cents]) => sum + cents, 0);
      const percentages = shares(groups.map(([, cents]) => cents));
      return {
        body: {
          vykAccounts:
            accounts?.map(({ groups: _groups, ...account }) => ({
              ...account,
              extAssessor: '4321',
              mailAssessor: 'asesora@banco.example',
              phoneAssessor: '6015550100',
            })) ?? null,
          totalAmount: total / 100,
          aptAccount: null,
          paAccount: null,
          risk: 'Moderado',
          customerProductsInformation: groups.map(([producto, cents, cantidad], index) => ({
            producto,
            saldoActual: cents / 100,
            porcentajePortafolio: percentages[index],
            cantidad,
            valorTotal: cents / 100,
          })),
        },
      };
    },
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/fpv/products`,
    answer: ({ bank, username }) => {
      const groups = (bank.client(username)!.accounts ?? []).flatMap((account) => account.groups);
      const cents = groups.filter(([name]) => name === FPV).reduce((sum, [, amount]) => sum + amount, 0);
      // Two thirds lie in the open portfolios.
      const closed = Math.floor(cents / 3);
      const balances = [cents - closed, closed];
      const percentages = shares(balances);
      const data = ['Qor Fendral Portafolios Abiertos', 'Qor Portafolio Cerrados'].map((product, index) => ({
        productCode: String(index + 1),
        product,
        balance: balances[index]! / 100,
        percentage: percentages[index],
      }));
      return { body: { fundAlternatives: { data: cents ? data : [] } } };
    },
  },
];
