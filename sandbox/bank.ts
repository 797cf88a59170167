import { randomBytes } from 'node:crypto';
import type { Claim } from './books/pension.ts';
import { openRegistered, type RegisteredAccount } from './books/banks.ts';
import { dayOf, type Day } from './books/days.ts';
import { faults, post, type Books, type Operation } from './books/ledger.ts';
import { open } from './books/opening.ts';
import { demoClients, type DemoAccount, type DemoClient } from './clients.ts';
import { Gateway } from './gateway.ts';

/** An account with its books, and the bank accounts that it pays out to. */
export interface Account extends Omit<DemoAccount, 'registered'>, Books {
  registered: RegisteredAccount[];
}

/** How far a client has come with the registration. */
export interface Registration {
  transactionId: string;
  /** How many steps are behind the client; the fourth one is the confirmed mail address. */
  steps: number;
}

/** How long a code is awaited, in milliseconds. */
export const CODE_LIFE = 3 * 60_000;

/** What the bank remembers: who is signed in, and what they have agreed to. */
export class Bank {
  /** Of this bank alone: what changes about them ends with it. */
  private readonly clients = structuredClone(demoClients);
  /** Signed-in clients by their token. */
  readonly tokens = new Map<string, string>();
  /** Second factors that are awaited, by their session: whose they are, and until when. */
  readonly pending = new Map<string, { username: string; end: number }>();
  /** When each client was here last, in milliseconds. */
  readonly visits = new Map<string, number>();
  private readonly opened = new Map<string, Account>();
  /** What clients have ordered through the app, in its order. */
  readonly orders: Operation[] = [];
  /** The withdrawal from the pension fund that each client has still to confirm, by its number. */
  readonly claims = new Map<string, { number: number; claim: Claim; payDay: string }>();
  /** Payments at the payment page. */
  readonly gateway = new Gateway(this);
  /** Registrations under way, by the name of the client. */
  readonly registrations = new Map<string, Registration>();
  private readonly accepted = new Set<string>();
  private readonly regulated = new Set<string>();
  private readonly usedCaptchas = new Set<string>();
  private readonly captchaIssuer: string;
  private lastClaim = 900_000;
  private ahead = 0;

  constructor(captchaIssuer: string) {
    this.captchaIssuer = captchaIssuer;
  }

  /** The bank's clock; tests may move it. */
  get now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  set now(moment: Date) {
    this.ahead = moment.getTime() - Date.now();
  }

  /** The day that it is where the bank is. */
  get today(): Day {
    return dayOf(this.now);
  }

  /** A client who can sign in. */
  client(username: string): DemoClient | undefined {
    const client = this.person(username);
    return client?.road === 'register' ? undefined : client;
  }

  /** A client with or without a log-in. */
  person(username: string): DemoClient | undefined {
    return this.clients.find((client) => client.username === username);
  }

  /** The client's accounts. Each opens when it is first asked for, on the day that the bank's clock shows then. */
  accounts(username: string): Account[] {
    const client = this.person(username);
    return (client?.accounts ?? []).map((account) => {
      const { vykAccount, partyName, opening, registered } = account;
      const owner = { letter: client!.letter, document: client!.documentNumber, name: partyName };
      const opened = this.opened.get(vykAccount) ?? {
        ...account,
        ...open(vykAccount, opening, this.today),
        registered: openRegistered(registered ?? 'own', owner),
      };
      this.opened.set(vykAccount, opened);
      return opened;
    });
  }

  /** The client's account of that number. Nobody gets to see another one's. */
  account(username: string, vykAccount: string): Account | undefined {
    return this.accounts(username).find((account) => account.vykAccount === vykAccount);
  }

  /** Where the books of the accounts that were opened don't balance: nowhere, if all is well. */
  faults(): string[] {
    return [...this.opened].flatMap(([account, books]) => faults(books).map((fault) => `${account}: ${fault}`));
  }

  /** Does what a client has ordered. */
  carryOut(account: Account, order: Operation): void {
    post(account, order);
    this.orders.push(order);
  }

  /** The number of the next withdrawal from the pension fund. */
  nextClaim(): number {
    return (this.lastClaim += 1);
  }

  hasNewTerms({ username, terms }: DemoClient, place: DemoClient['terms']): boolean {
    return terms === place && !this.accepted.has(username);
  }

  acceptTerms(username: string): void {
    this.accepted.add(username);
  }

  /** Clients accept the regulation of funds once; the acceptance names no fund. */
  acceptRegulation(username: string): void {
    this.regulated.add(username);
  }

  hasAcceptedRegulation(username: string): boolean {
    return this.regulated.has(username);
  }

  /** A token in the form of the ones that an identity provider gives. */
  openSession(username: string): string {
    const now = Math.floor(this.now.getTime() / 1000);
    const part = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64url');
    const token = [
      part({ alg: 'RS256' }),
      part({ sub: username, iat: now, exp: now + 3600, jti: randomBytes(8).toString('hex') }),
      randomBytes(24).toString('base64url'),
    ].join('.');
    this.tokens.set(token, username);
    return token;
  }

  useCaptcha(token: string): boolean {
    const isOurs = token.startsWith(`captcha-${this.captchaIssuer}`) && /^captcha-[0-9a-f]{32}$/.test(token);
    if (!isOurs || this.usedCaptchas.has(token)) return false;
    this.usedCaptchas.add(token);
    return true;
  }
}
