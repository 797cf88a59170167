import type { Account, Bank } from './bank.ts';
import type { Day } from './books/days.ts';

/** What a field of a request has to be. A name with "?" at its end may be missing. */
export type Shape =
  | 'text'
  | 'number'
  /** A number, or a text that holds one. */
  | 'figure'
  | 'flag'
  /** A captcha token that hasn't been used yet. */
  | 'captcha'
  /** Eight digits: a day. */
  | 'day'
  /** A date and time in UTC, to the millisecond. */
  | 'moment'
  /** A list of such values. */
  | [Shape]
  | { [field: string]: Shape };

export interface Call {
  bank: Bank;
  query: Record<string, string>;
  // The body has been checked against the route's shape.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any;
  /** The signed-in client's name, on `/portal`. */
  username: string;
  token: string;
  /** Under which name and port the client has reached the bank. */
  host: string;
}

export interface Answer {
  status?: number;
  body: unknown;
}

/** One path of the bank. */
export interface Route {
  method: 'GET' | 'POST' | 'DELETE';
  prefix: 'web' | 'portal';
  path: string;
  query?: { [field: string]: 'text' | 'day' };
  /** Absent: the request has no body. Where a path takes several kinds of body, the body says which shape it has. */
  body?: Shape | ((body: unknown) => Shape);
  answer(call: Call): Answer | Promise<Answer>;
}

/** A request about one of the client's accounts, which its address has to name. */
export const withAccount =
  (answer: (account: Account, call: Call) => Answer): Route['answer'] =>
  (call) => {
    const account = call.bank.account(call.username, call.query.accountVyk ?? '');
    return account ? answer(account, call) : refusal('QOR00001');
  };

/** The same for a plain question. */
export const aboutAccount = (answer: (account: Account, call: Call) => unknown): Route['answer'] =>
  withAccount((account, call) => ({ body: answer(account, call) }));

/** What falls into the days that a query names, the newest first. */
export function asked<T>({ query }: Call, items: T[], dayOf: (item: T) => Day): T[] {
  const written = (item: T) => dayOf(item).replaceAll('-', '');
  return items
    .filter((item) => written(item) >= query.startDate! && written(item) <= query.endDate!)
    .sort((one, other) => written(other).localeCompare(written(one)));
}

/** A request whose parts contradict each other. */
export class Breach extends Error {}

export function demand(isRight: unknown, reason: string): asserts isRight {
  if (!isRight) throw new Breach(reason);
}

/** What stands in a field of a body that nobody has checked yet. */
export const fieldOf = (body: unknown, name: string): unknown => (body as Record<string, unknown> | null)?.[name];

/** A refusal as the bank words it. */
export const refusal = (code: string, status = 400): Answer => ({ status, body: { message: code } });

/** The reason why a value isn't of its shape, or nothing. */
export function wrong(
  value: unknown,
  shape: Shape,
  name: string,
  isFreshCaptcha: (token: string) => boolean,
): string | undefined {
  if (Array.isArray(shape)) {
    if (!Array.isArray(value)) return `${name} is not a list`;
    return value.map((item, index) => wrong(item, shape[0], `${name}[${index}]`, isFreshCaptcha)).find(Boolean);
  }
  if (typeof shape === 'object') {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return `${name} is not a record`;
    const fields = Object.keys(shape).map((field) => field.replace('?', ''));
    const unknown = Object.keys(value).find((field) => !fields.includes(field));
    if (unknown) return `${name}.${unknown} is not known`;
    for (const [field, inner] of Object.entries(shape)) {
      const key = field.replace('?', '');
      const found = (value as Record<string, unknown>)[key];
      if (found === undefined && field.endsWith('?')) continue;
      if (found === undefined) return `${name}.${key} is missing`;
      const reason = wrong(found, inner, `${name}.${key}`, isFreshCaptcha);
      if (reason) return reason;
    }
    return undefined;
  }
  if (shape === 'figure') {
    const isFigure = typeof value === 'number' || (typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value));
    return isFigure ? undefined : `${name} is no figure`;
  }
  if (shape === 'number' || shape === 'flag') {
    return typeof value === (shape === 'flag' ? 'boolean' : 'number') ? undefined : `${name} is not a ${shape}`;
  }
  if (typeof value !== 'string') return `${name} is not a text`;
  if (shape === 'day' && !/^\d{8}$/.test(value)) return `${name} is not a day (yyyyMMdd)`;
  if (shape === 'moment' && !/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/.test(value)) return `${name} is not a moment`;
  if (shape === 'captcha' && !isFreshCaptcha(value)) return `${name} is no fresh captcha token`;
  return undefined;
}
