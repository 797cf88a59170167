import type { ProviderUser } from './cognito.service';

/** What a client gives to sign in. */
export interface SignInCredentials {
  /** Document letter and number, with the check digit where one applies. */
  username: string;
  password: string;
}

/** Where new terms and conditions came up: at the back end's sign-in, on a remembered device, or at a challenge. */
export type PendingTerms = 'sign-in' | 'device' | 'challenge';

/** The record of one attempt to sign in. It lives in memory only and goes when the attempt ends. */
export interface LoginSession extends SignInCredentials {
  /** True while the client sets biometric access up: the credentials are stored when the log-in has been confirmed. */
  isConfigBiometric: boolean;
  /** The second factor that is awaited belongs to the identity provider, not to the back end. */
  isMFACognito: boolean;
  /** Session of the back end's second factor. */
  session?: string;
  /** Where the code was sent. */
  delivery?: string;
  /** "SMS" or "TOTP". */
  type?: string;
  /** The identity provider's name of its challenge. */
  mfaType?: string;
  terms?: PendingTerms;
  /** The second-factor page has something to ask. */
  isCodeAwaited?: boolean;
  /** The identity provider's side of the attempt. */
  user?: ProviderUser;
  idToken?: string;
  /** The code comes from an authenticator app, whose first code the client has just given. */
  isTotp?: boolean;
  comeFromConfirmTotp?: boolean;
}

/** How a step of a sign-in ended. The sequence never shows anything itself: its caller acts on this. */
export type SignInOutcome =
  /** The client is known; the log-in has to be completed. */
  | { kind: 'signed-in'; idToken: string }
  /** A code is needed: the second-factor page comes next. */
  | { kind: 'second-factor' }
  /** New terms wait for the client's acceptance; `accept` of the sequence goes on from here. */
  | { kind: 'terms'; terms: PendingTerms }
  /** The installed app is too old to sign in with. The pages show that by themselves. */
  | { kind: 'outdated' }
  /** The attempt ended. `failure` is the failed request's; without one, the general error applies. */
  | { kind: 'failed'; failure?: unknown };
