import { randomBytes } from 'node:crypto';
import { demoClients, type DemoClient } from './clients.ts';

/** What the bank remembers: who is signed in, and what they have agreed to. */
export class Bank {
  /** Of this bank alone: what changes about them ends with it. */
  private readonly clients = structuredClone(demoClients);
  /** Signed-in clients by their token. */
  readonly tokens = new Map<string, string>();
  /** Second factors that are awaited, by their session. */
  readonly pending = new Map<string, string>();
  /** When each client was here last. */
  readonly visits = new Map<string, Date>();
  private readonly accepted = new Set<string>();
  private readonly usedCaptchas = new Set<string>();
  private readonly captchaIssuer: string;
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

  client(username: string): DemoClient | undefined {
    return this.clients.find((client) => client.username === username);
  }

  hasNewTerms({ username, terms }: DemoClient, place: DemoClient['terms']): boolean {
    return terms === place && !this.accepted.has(username);
  }

  acceptTerms(username: string): void {
    this.accepted.add(username);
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
