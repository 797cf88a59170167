import { randomBytes } from 'node:crypto';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { accessLogin } from './api/access-login.ts';
import { catalogues } from './api/catalogues.ts';
import { chargeQuery } from './api/charge-query.ts';
import { clientRestriction } from './api/client-restriction.ts';
import { customerInternal } from './api/customer-internal.ts';
import { customerPosition } from './api/customer-position.ts';
import { documents } from './api/documents.ts';
import { fundAddition } from './api/fund-addition.ts';
import { fundClosing } from './api/fund-closing.ts';
import { fundMovements } from './api/fund-movements.ts';
import { fundPosition } from './api/fund-position.ts';
import { fundWithdrawal } from './api/fund-withdrawal.ts';
import { marketMovements } from './api/market-movements.ts';
import { marketPosition } from './api/market-position.ts';
import { mobileAuth } from './api/mobile-auth.ts';
import { mobileUserData } from './api/mobile-user-data.ts';
import { payments } from './api/payments.ts';
import { pensionContribution } from './api/pension-contribution.ts';
import { pensionMovements } from './api/pension-movements.ts';
import { pensionPosition } from './api/pension-position.ts';
import { pensionWithdrawal } from './api/pension-withdrawal.ts';
import { recomposition } from './api/recomposition.ts';
import { registration } from './api/registration.ts';
import { texts } from './api/texts.ts';
import { Bank } from './bank.ts';
import { Breach, wrong, type Answer, type Route } from './contract.ts';
import { serveFile } from './files.ts';
import { servePayment } from './gateway.ts';
import { Provider } from './provider.ts';

const routes: Route[] = [
  ...mobileAuth,
  ...registration,
  ...mobileUserData,
  ...accessLogin,
  ...clientRestriction,
  ...customerInternal,
  ...customerPosition,
  ...fundPosition,
  ...pensionPosition,
  ...marketPosition,
  ...fundMovements,
  ...pensionMovements,
  ...marketMovements,
  ...chargeQuery,
  ...fundWithdrawal,
  ...fundAddition,
  ...fundClosing,
  ...payments,
  ...pensionContribution,
  ...pensionWithdrawal,
  ...recomposition,
  ...documents,
  ...catalogues,
  ...texts,
];

/** In which each order carries its number. */
const ORDER_HEADER = 'orderid';
const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

/** What a client of the captcha service loads; the bank knows the tokens by their issuer. */
const captchaScript = (issuer: string) => `window.grecaptcha = {
  ready: (action) => action(),
  execute: async () => 'captcha-${issuer}' + Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) => byte.toString(16).padStart(2, '0')).join(''),
};`;

/**
 * An answer that a test has prepared, for one request. With a status or a body, the bank does nothing else, unless `acts`
 * says that it has done what was asked.
 */
export interface Programmed {
  status?: number;
  body?: unknown;
  /** Milliseconds before the answer. */
  delay?: number;
  /** The answer waits for this. */
  until?: Promise<unknown>;
  /** Never answers. */
  hang?: boolean;
  acts?: boolean;
  /** The connection breaks after the bank has acted, before its answer. */
  lose?: boolean;
}

const preparedBy = (next?: Programmed): Answer | undefined =>
  next && ('body' in next || next.status) ? { status: next.status, body: next.body ?? {} } : undefined;

/** A request that has arrived. */
export interface Arrival {
  method: string;
  /** The path behind the prefix, such as "/api-mobile-auth/sign-in"; of the identity provider "idp" and the operation. */
  path: string;
  query: Record<string, string>;
  headers: IncomingMessage['headers'];
  body: unknown;
  /** By the bank's clock. */
  time: Date;
}

/** A request that broke the contract. */
export interface Refusal {
  path: string;
  reason: string;
}

export interface Sandbox {
  url: string;
  bank: Bank;
  /** The bank's date; tests may move it. */
  today: Date;
  /** Prepares the next answers to a path, with or without its method before it, or to "idp" and an operation. */
  program(path: string, ...answers: Programmed[]): void;
  /** What has arrived, all of it or for one path. */
  requests(path?: string): Arrival[];
  /** What was refused because it broke the contract. */
  log(): Refusal[];
  /** Programmed paths for which nobody has asked. */
  unasked(): string[];
  reset(): void;
  close(): Promise<void>;
}

export interface SandboxOptions {
  port?: number;
  /** The folder of the built app. */
  www?: string;
  /** Milliseconds before each answer of the bank and the identity provider. */
  delay?: number;
}

/** Starts the stand-in bank on the loopback address: back end, identity provider, captcha service and the built app. */
export async function startSandbox({ port = 0, www = 'www', delay = 0 }: SandboxOptions = {}): Promise<Sandbox> {
  const captchaIssuer = randomBytes(8).toString('hex');
  let bank = new Bank(captchaIssuer);
  let provider = new Provider(bank);
  let arrivals: Arrival[] = [];
  let refusals: Refusal[] = [];
  let programmed = new Map<string, Programmed[]>();
  /** What was answered to each order, by its number. */
  let answered = new Map<string, Promise<Answer>>();
  const root = resolve(www);

  function refuse(path: string, reason: string, status = 400): Answer {
    refusals.push({ path, reason });
    return { status, body: { message: 'CONTRACT', reason } };
  }

  /** Answers a repeated order like the first one. */
  function answerOnce(arrival: Arrival, prefix: string, next?: Programmed): Promise<Answer> {
    const number = String(arrival.headers[ORDER_HEADER] ?? '');
    const answer = (number && answered.get(number)) || answerBank(arrival, prefix, next);
    if (number) answered.set(number, answer);
    return answer;
  }

  async function answerBank(arrival: Arrival, prefix: string, next?: Programmed): Promise<Answer> {
    const { method, path, query, headers, body } = arrival;
    const route = routes.find((known) => known.method === method && known.prefix === prefix && known.path === path);
    if (!route) return refuse(`/${prefix}${path}`, `${method} is not a path of the bank`, 404);
    if (!UUID.test(String(headers['sessionid']))) return refuse(path, 'the header sessionId is not a version 4 UUID');
    if (!headers['deviceid']) return refuse(path, 'the header deviceId is missing');
    const token = headers['authorization'] ?? '';
    if (/\s/.test(token)) return refuse(path, 'the header Authorization is not the bare token');
    const username = bank.tokens.get(token);
    if (prefix === 'portal' && !username) return { status: 401, body: { message: 'Unauthorized' } };
    const isFresh = (captcha: string) => bank.useCaptcha(captcha);
    const reason =
      wrong(query, route.query ?? {}, 'query', isFresh) ??
      (route.body === undefined
        ? body == null
          ? undefined
          : 'a body is not expected'
        : wrong(body, typeof route.body === 'function' ? route.body(body) : route.body, 'body', isFresh));
    if (reason) return refuse(path, reason);
    try {
      const prepared = preparedBy(next);
      if (prepared && !next?.acts) return prepared;
      const answer = await route.answer({ bank, query, body, username: username ?? '', token, host: headers.host! });
      return prepared ?? answer;
    } catch (error) {
      if (error instanceof Breach) return refuse(path, error.message);
      throw error;
    }
  }

  async function handle(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = new URL(request.url ?? '/', 'http://sandbox');
    const area = url.pathname.split('/')[1];
    if (area === 'captcha') {
      response.writeHead(200, { 'Content-Type': 'text/javascript', 'Cache-Control': 'no-store' });
      response.end(captchaScript(captchaIssuer));
      return;
    }
    if (area === 'gateway') {
      await servePayment(bank.gateway, request, response);
      return;
    }
    if (area !== 'app' && area !== 'idp') {
      serveFile(root, decodeURIComponent(url.pathname), request, response);
      return;
    }
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk as Buffer);
    const text = Buffer.concat(chunks).toString();
    const body: unknown = text ? JSON.parse(text) : undefined;

    const { method = '', headers } = request;
    const [, , prefix = '', ...rest] = url.pathname.split('/');
    const operation = String(headers['x-amz-target']).split('.').pop()!;
    const path = area === 'idp' ? `idp ${operation}` : `/${rest.join('/')}`;
    const arrival = { method, path, query: Object.fromEntries(url.searchParams), headers, body, time: bank.now };
    arrivals.push(arrival);

    const next = programmed.get(`${method} ${path}`)?.shift() ?? programmed.get(path)?.shift();
    const { status = 200, body: said } =
      area === 'idp'
        ? (preparedBy(next) ?? provider.answer(operation, body as Record<string, unknown>))
        : await answerOnce(arrival, prefix, next);
    if (next?.hang) return;
    if (next?.lose) {
      request.socket.destroy();
      return;
    }
    await next?.until;
    const wait = next?.delay ?? delay;
    if (wait) await new Promise((done) => setTimeout(done, wait));
    response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(said));
  }

  const server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      refusals.push({ path: request.url ?? '', reason: String(error) });
      response.writeHead(500).end();
    });
  });
  await new Promise<void>((done, reject) => server.once('error', reject).listen(port, '127.0.0.1', done));

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    get bank() {
      return bank;
    },
    get today() {
      return bank.now;
    },
    set today(date) {
      bank.now = date;
    },
    program: (path, ...answers) => void programmed.set(path, [...(programmed.get(path) ?? []), ...answers]),
    requests: (path) => arrivals.filter((arrival) => !path || arrival.path === path),
    log: () => refusals,
    unasked: () =>
      [...programmed.keys()].filter(
        (key) => !arrivals.some(({ method, path }) => [path, `${method} ${path}`].includes(key)),
      ),
    reset: () => {
      bank = new Bank(captchaIssuer);
      provider = new Provider(bank);
      arrivals = [];
      refusals = [];
      programmed = new Map();
      answered = new Map();
    },
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}
