import assert from 'node:assert/strict';
import type { Sandbox } from './server.ts';

// The answers are read as loosely as a test reads them.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Body = any;

export const total = (items: Body[], field: string): number =>
  items.reduce((sum: number, item) => sum + Math.round(item[field] * 100), 0);

/** Asks the sandbox as this client does; a body makes it a POST. */
export const asking =
  (sandbox: () => Sandbox) =>
  async (username: string, path: string, method = 'GET', body?: unknown): Promise<Body> => {
    const answer = await fetch(`${sandbox().url}/app/portal${path}`, {
      method,
      headers: {
        sessionId: '0b8d1f6e-2d3a-4c1b-9e5f-6a7b8c9d0e1f',
        deviceId: 'test',
        Authorization: sandbox().bank.openSession(username),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return answer.json();
  };

type Ask = ReturnType<typeof asking>;

/** What the client sees of an account in cents: its funds and its pension fund, and what is in process in each. */
async function look(ask: Ask, username: string, account: string) {
  const path = `/api-customer-position/consolidated/v4.0?accountVyk=${account}`;
  const groups: Body[] = (await ask(username, path, 'POST')).customerProductsInformation;
  const worth = (name: string) =>
    total(
      groups.filter(({ producto }) => producto === name),
      'saldoActual',
    );
  const funds: Body[] = (await ask(username, `/api-movements/pending-fic?accountVyk=${account}`)).pendingMovementsList;
  const pensions: Body[] = (await ask(username, '/api-movements/pending-fpv')).pendingList;
  return {
    funds: { worth: worth('FONDOS DE INVERSIÓN COLECTIVA'), inProcess: total(funds, 'value') },
    pensions: {
      worth: worth('FONDO PENSIONES VOLUNTARIAS'),
      inProcess: total(
        pensions.flatMap(({ detailList }) => detailList),
        'grossValue',
      ),
    },
  };
}

/** Expects that an action changes the position by these cents and the movements in process just as much. */
export async function expectChange(
  ask: Ask,
  [username, account]: [string, string],
  change: { funds?: number; pensions?: number },
  action: () => Promise<unknown>,
): Promise<void> {
  const before = await look(ask, username, account);
  await action();
  const after = await look(ask, username, account);
  for (const family of ['funds', 'pensions'] as const) {
    const moved = change[family] ?? 0;
    assert.deepEqual(
      [after[family].worth - before[family].worth, after[family].inProcess - before[family].inProcess],
      [moved, moved],
      family,
    );
  }
}
