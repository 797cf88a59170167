/*
 * Signs clients in by the SRP protocol, in which the password itself is never sent, followed by a
 * one-time code or the proof of a remembered device. The first request yields a challenge, and
 * each answer to one yields the next challenge, the tokens or a refusal. What must be known
 * between two steps is kept as a login under a random session key, and expires by the bank's
 * clock. Devices are kept per username: one is created when a code is accepted, and can replace
 * the code later once it has been confirmed and marked as remembered.
 */
import { createDiffieHellmanGroup, createHash, createHmac, randomBytes, randomUUID } from 'node:crypto';
import { CODE_LIFE, type Bank } from './bank.ts';
import { CODE, type DemoClient } from './clients.ts';
import type { Answer } from './contract.ts';

/** Pool and client of the committed settings. */
const POOL = 'Sandbox01';
const CLIENT_ID = 'sandboxclient';

/**
 * The client has to calculate in this same 3072-bit group with generator 2; with another prime its
 * signatures would never match.
 */
const N = BigInt(`0x${createDiffieHellmanGroup('modp15').getPrime('hex')}`);
const G = 2n;

/** A number as the protocol hashes it: whole bytes, never with the top bit set. */
function hex(value: bigint): string {
  // Both sides hash these digits, so the padding has to agree exactly: 9 becomes "09", and 0x80
  // becomes "0080" because its first digit is 8 or higher.
  const digits = value.toString(16);
  const even = digits.length % 2 ? `0${digits}` : digits;
  return /^[89a-f]/.test(even) ? `00${even}` : even;
}

const bytes = (digits: string) => Buffer.from(digits, 'hex');
/**
 * The digest is hex text, so it can be joined to other hex digits before the next hash. String
 * parts are hashed as their UTF-8 text, so hex digits must go through bytes() first when their
 * value is meant.
 */
const sha = (...parts: (string | Buffer)[]) =>
  parts.reduce((hash, part) => hash.update(part), createHash('sha256')).digest('hex');
const hmac = (key: Buffer, ...parts: (string | Buffer)[]) =>
  parts.reduce((mac, part) => mac.update(part), createHmac('sha256', key)).digest();

/**
 * Square-and-multiply, reduced modulo N at each step so that the numbers stay small. For 3 to the
 * power 5, binary 101, it multiplies the result by 3, skips 9 and multiplies by 81, which gives
 * 243.
 */
function power(base: bigint, exponent: bigint): bigint {
  let result = 1n;
  for (let square = base % N, rest = exponent; rest > 0n; rest >>= 1n, square = (square * square) % N) {
    if (rest & 1n) result = (result * square) % N;
  }
  return result;
}

/**
 * The SRP multiplier, which weighs the verifier inside B. The client derives it from the same two
 * padded numbers.
 */
const K = BigInt(`0x${sha(bytes(hex(N) + hex(G)))}`);

/** One password proof under way: for a client, or for a remembered device. */
interface Proof {
  verifier: bigint;
  salt: string;
  secretBlock: string;
  A: bigint;
  /**
   * The secret exponent of this side. It must stay the same between sending B and checking the
   * signature, which is why the proof is stored with the login.
   */
  b: bigint;
  B: bigint;
}

/**
 * Begins a proof from the verifier alone, so passwords and devices share it. The salt is only
 * carried along: it already went into the verifier, and the signature doesn't use it.
 */
function startProof(verifier: bigint, salt: string, A: bigint): Proof {
  const b = BigInt(`0x${randomBytes(32).toString('hex')}`);
  return { verifier, salt, A, b, B: (K * verifier + power(G, b)) % N, secretBlock: randomBytes(48).toString('base64') };
}

function signature({ A, B, b, verifier, secretBlock }: Proof, group: string, user: string, timestamp: string): string {
  // Ties the shared secret to both public values, so a signature made for one exchange doesn't fit
  // another.
  const u = BigInt(`0x${sha(bytes(hex(A) + hex(B)))}`);
  // The client reaches the same number from its password and its own secret exponent; here the
  // verifier and b are enough.
  const S = power(A * power(verifier, u), b);
  // HKDF with SHA-256: the inner HMAC extracts a key from S with u as salt, and the outer one
  // expands it. The label, the byte 1 and the cut to 16 bytes must equal the client's, or every
  // proof fails.
  const key = hmac(hmac(bytes(hex(u)), bytes(hex(S))), 'Caldera Derived Key', Buffer.from([1])).subarray(0, 16);
  // The order of the parts matters. The timestamp is signed as the very text the client sent, so
  // it must not be parsed and formatted again.
  return hmac(key, group, user, Buffer.from(secretBlock, 'base64'), timestamp).toString('base64');
}

interface Device {
  key: string;
  group: string;
  /**
   * Verifier and salt are missing until ConfirmDevice delivers them; without a verifier,
   * DEVICE_SRP_AUTH is refused.
   */
  verifier?: bigint;
  salt?: string;
  isRemembered: boolean;
}

interface Login {
  client: DemoClient;
  /** When the provider forgets it, in milliseconds. */
  end: number;
  /**
   * Set only while a signature is awaited, for the password or for the device.
   */
  proof?: Proof;
  device?: Device;
}

const refused = (type: string, message: string): Answer => ({ status: 400, body: { __type: type, message } });

type Fields = Record<string, string>;

/** The stand-in identity provider: as much of a user pool as the app's client library speaks. */
export class Provider {
  private readonly bank: Bank;
  private readonly sessions = new Map<string, Login>();
  private readonly devices = new Map<string, Device[]>();
  /**
   * Maps an access token to its username, so that the device operations can tell whose devices
   * they work on. ID tokens aren't entered here.
   */
  private readonly accessTokens = new Map<string, string>();

  constructor(bank: Bank) {
    this.bank = bank;
  }

  answer(operation: string, body: Record<string, unknown>): Answer {
    switch (operation) {
      case 'InitiateAuth':
        return this.initiateAuth(body as { AuthFlow: string; ClientId: string; AuthParameters: Fields });
      case 'RespondToAuthChallenge':
        return this.respond(body as { ChallengeName: string; ChallengeResponses: Fields; Session?: string });
      case 'ConfirmDevice':
      case 'UpdateDeviceStatus':
      case 'GetDevice':
        return this.device(operation, body as Fields);
      default:
        return refused('UnknownOperationException', operation);
    }
  }

  private initiateAuth({
    AuthFlow,
    ClientId,
    AuthParameters,
  }: {
    AuthFlow: string;
    ClientId: string;
    AuthParameters: Fields;
  }): Answer {
    if (AuthFlow !== 'USER_SRP_AUTH' || ClientId !== CLIENT_ID)
      return refused('InvalidParameterException', 'Unknown flow or client');
    const client = this.bank.client(AuthParameters['USERNAME']!);
    // Clients of the bank's own sign-in are not in the pool.
    if (!client?.road.startsWith('provider-'))
      return refused('NotAuthorizedException', 'Incorrect username or password.');
    const salt = randomBytes(16).toString('hex');
    // The pool name, username, colon and password are hashed as one text, with nothing between
    // pool and username. The client builds the same text, so a change to any part makes its
    // password fail.
    const identity = sha(`${POOL}${client.username}:${client.password}`);
    // The salt passes through a number because the client hashes it that way: leading zero bytes
    // vanish, and one that starts with "8f" is hashed as "008f".
    const x = BigInt(`0x${sha(bytes(hex(BigInt(`0x${salt}`)) + identity))}`);
    // The verifier is worked out anew for each sign-in from the password the bank holds, so a
    // fresh salt each time does no harm.
    const proof = startProof(power(G, x), salt, BigInt(`0x${AuthParameters['SRP_A']}`));
    return this.challenge(
      'PASSWORD_VERIFIER',
      { client, proof },
      {
        USER_ID_FOR_SRP: client.username,
        USERNAME: client.username,
        SALT: salt,
        SRP_B: proof.B.toString(16),
        SECRET_BLOCK: proof.secretBlock,
      },
    );
  }

  private respond({
    ChallengeName,
    ChallengeResponses: given,
    Session,
  }: {
    ChallengeName: string;
    ChallengeResponses: Fields;
    Session?: string;
  }): Answer {
    // A session key that is given and known wins; otherwise the login is looked up by secret block
    // or username.
    const login =
      this.sessions.get(Session ?? '') ?? this.findProof(given['PASSWORD_CLAIM_SECRET_BLOCK'], given['USERNAME']);
    // A login still counts in the very millisecond of its end and is refused from the next one on.
    if (!login || login.end < this.bank.now.getTime())
      return refused('NotAuthorizedException', 'Invalid session for the user, session is expired.');
    const { client } = login;

    if (ChallengeName === 'PASSWORD_VERIFIER') {
      if (!this.isProven(login, POOL, client.username, given))
        return refused('NotAuthorizedException', 'Incorrect username or password.');
      // Only a remembered device of this same client leads to the device proof. An unknown or
      // forgotten key isn't an error: the client goes on to the step its road calls for.
      const device = this.devicesOf(client).find(
        ({ key, isRemembered }) => isRemembered && key === given['DEVICE_KEY'],
      );
      if (device) return this.challenge('DEVICE_SRP_AUTH', { client, device }, {});
      if (client.road === 'provider-new-password') {
        return this.challenge('NEW_PASSWORD_REQUIRED', { client }, { userAttributes: '{}', requiredAttributes: '[]' });
      }
      return client.road === 'provider-sms'
        ? this.challenge(
            'SMS_MFA',
            { client },
            { CODE_DELIVERY_DESTINATION: '+57******4321', CODE_DELIVERY_DELIVERY_MEDIUM: 'SMS' },
          )
        : this.challenge('SOFTWARE_TOKEN_MFA', { client }, {});
    }
    if (ChallengeName === 'DEVICE_SRP_AUTH') {
      const device = this.devicesOf(client).find(({ key }) => key === given['DEVICE_KEY']);
      if (!device?.verifier) return refused('ResourceNotFoundException', 'Device does not exist.');
      // The second proof follows the same mathematics as the password's, but starts from the
      // verifier the device registered, with a new secret exponent and secret block.
      const proof = startProof(device.verifier, device.salt!, BigInt(`0x${given['SRP_A']}`));
      return this.challenge(
        'DEVICE_PASSWORD_VERIFIER',
        { client, device, proof },
        {
          DEVICE_KEY: device.key,
          SALT: device.salt!,
          SRP_B: proof.B.toString(16),
          SECRET_BLOCK: proof.secretBlock,
        },
      );
    }
    if (ChallengeName === 'DEVICE_PASSWORD_VERIFIER') {
      // The device's group and key take the places that the pool and username have in the password
      // proof.
      const { group, key } = login.device!;
      return this.isProven(login, group, key, given)
        ? this.signedIn(client)
        : refused('NotAuthorizedException', 'Incorrect device.');
    }
    const code = given['SMS_MFA_CODE'] ?? given['SOFTWARE_TOKEN_MFA_CODE'];
    if (code !== CODE) return refused('CodeMismatchException', 'Invalid code received for user');
    // A new device starts without verifier and not remembered. It spares the client the code only
    // after ConfirmDevice and then UpdateDeviceStatus with "remembered".
    const device: Device = {
      key: `us-east-1_${randomUUID()}`,
      group: `-${randomBytes(4).toString('hex')}`,
      isRemembered: false,
    };
    this.devicesOf(client).push(device);
    return this.signedIn(client, { DeviceKey: device.key, DeviceGroupKey: device.group });
  }

  private device(operation: string, body: Fields): Answer {
    const client = this.bank.client(this.accessTokens.get(body['AccessToken']!) ?? '');
    const device = client && this.devicesOf(client).find(({ key }) => key === body['DeviceKey']);
    if (!device) return refused('ResourceNotFoundException', 'Device does not exist.');
    if (operation === 'ConfirmDevice') {
      const { PasswordVerifier, Salt } = body['DeviceSecretVerifierConfig'] as unknown as Fields;
      // The verifier and salt arrive in base64, while the proof calculates with a number and sends
      // the salt as hex.
      device.verifier = BigInt(`0x${Buffer.from(PasswordVerifier!, 'base64').toString('hex')}`);
      device.salt = Buffer.from(Salt!, 'base64').toString('hex');
      return { body: { UserConfirmationNecessary: true } };
    }
    if (operation === 'UpdateDeviceStatus') {
      device.isRemembered = body['DeviceRememberedStatus'] === 'remembered';
      return { body: {} };
    }
    // A device that exists but isn't remembered gets the same answer as one that doesn't exist.
    return device.isRemembered
      ? { body: { Device: { DeviceKey: device.key, DeviceAttributes: [] } } }
      : refused('ResourceNotFoundException', 'Device does not exist.');
  }

  /**
   * Each step gets its own session key and a full CODE_LIFE from now, so time spent on an earlier
   * step doesn't shorten the next.
   */
  private challenge(ChallengeName: string, login: Omit<Login, 'end'>, ChallengeParameters: Fields): Answer {
    const Session = randomBytes(24).toString('base64url');
    this.sessions.set(Session, { ...login, end: this.bank.now.getTime() + CODE_LIFE });
    return { body: { ChallengeName, Session, ChallengeParameters } };
  }

  private signedIn(client: DemoClient, NewDeviceMetadata?: Fields): Answer {
    // Both tokens are sessions opened at the bank. The refresh token is merely random and isn't
    // stored.
    const IdToken = this.bank.openSession(client.username);
    const AccessToken = this.bank.openSession(client.username);
    this.accessTokens.set(AccessToken, client.username);
    return {
      body: {
        ChallengeParameters: {},
        AuthenticationResult: {
          IdToken,
          AccessToken,
          RefreshToken: randomBytes(24).toString('base64url'),
          ExpiresIn: 3600,
          TokenType: 'Bearer',
          NewDeviceMetadata,
        },
      },
    };
  }

  /** The library leaves the session out where the secret block says enough. */
  private findProof(secretBlock: string | undefined, username: string | undefined): Login | undefined {
    // Maps keep insertion order, so the newest match wins. A secret block identifies one proof;
    // without it, the client's latest login that involves a device is taken, which serves
    // DEVICE_SRP_AUTH.
    return [...this.sessions.values()].findLast(({ proof, client, device }) =>
      secretBlock ? proof?.secretBlock === secretBlock : device && client.username === username,
    );
  }

  private isProven({ proof }: Login, group: string, user: string, given: Fields): boolean {
    // A login without a proof is never proven, whatever signature comes with it.
    return !!proof && signature(proof, group, user, given['TIMESTAMP']!) === given['PASSWORD_CLAIM_SIGNATURE'];
  }

  private devicesOf({ username }: DemoClient): Device[] {
    // The stored array itself is returned, not a copy, so a device pushed onto it is kept.
    if (!this.devices.has(username)) this.devices.set(username, []);
    return this.devices.get(username)!;
  }
}
