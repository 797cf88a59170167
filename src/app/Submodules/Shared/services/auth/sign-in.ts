/** What a client gives to sign in. */
export interface SignInCredentials {
  /** Document letter and number, with the check digit where one applies. */
  username: string;
  password: string;
}

/** Where new terms and conditions came up: at the back end's sign-in, on a remembered device, or at a challenge. */
export type PendingTerms = 'sign-in' | 'device' | 'challenge';

/** How a step of a sign-in ended. The sequence never shows anything itself: its caller acts on this. */
export type SignInOutcome =
  /** The client is known. `device`: a remembered device, `direct`: the back end asked for no second factor. */
  | { kind: 'signed-in'; road: 'device' | 'direct'; idToken: string }
  /** A code is needed: the second-factor page comes next. */
  | { kind: 'second-factor' }
  /** New terms wait for the client's acceptance; `accept` of the sequence goes on from here. */
  | { kind: 'terms'; terms: PendingTerms }
  /** The attempt ended. `failure` is the failed request's; without one, the general error applies. */
  | { kind: 'failed'; failure?: unknown };
