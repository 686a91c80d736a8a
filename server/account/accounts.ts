import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

export interface Account {
  readonly name: string;
  /** Opens the game servers until the next login. */
  token: string;
  /** The server that he played last. */
  lastServer?: number;
  /** What he has proved to a channel: 0 or 1. */
  flags: { verify: number; phoneBind: number; follow: number };
  /** One of its lords has got the gift for the linked phone. */
  hasPhoneGift?: boolean;
  /** Only accounts with a password of their own have one; for the others the channel vouches. */
  readonly secret?: { readonly salt: Buffer; readonly hash: Buffer };
}

/** Cheap on purpose: accounts live no longer than the process. */
const hashOf = (password: string, salt: Buffer): Buffer => scryptSync(password, salt, 32, { cost: 1024 });

export interface Credentials {
  readonly acc?: string;
  readonly pwd?: string;
  /** The player's id on his channel. */
  readonly uid?: string;
  readonly tokenid?: string;
  readonly channel?: string;
}

/** Who may log in. The first login with a name registers it. */
export class Accounts {
  readonly #byName = new Map<string, Account>();

  /** Nothing when the password is wrong or there is no name. */
  login({ acc, pwd, uid, tokenid, channel }: Credentials): Account | undefined {
    const name = acc ?? (uid && `${channel}_${uid}`);
    if (!name || !(pwd || tokenid)) return undefined;
    const account = this.#byName.get(name) ?? this.#register(name, pwd);
    const { secret } = account;
    if (secret && !(pwd && timingSafeEqual(hashOf(pwd, secret.salt), secret.hash))) return undefined;
    account.token = randomBytes(12).toString('hex');
    return account;
  }

  get(name: string): Account | undefined {
    return this.#byName.get(name);
  }

  /** The account, if the token is its present one. */
  holding(name: string, token: string): Account | undefined {
    const account = this.#byName.get(name);
    return account?.token === token ? account : undefined;
  }

  #register(name: string, password: string | undefined): Account {
    const salt = randomBytes(8);
    const account: Account = {
      name,
      token: '',
      flags: { verify: 0, phoneBind: 0, follow: 0 },
      ...(password && { secret: { salt, hash: hashOf(password, salt) } }),
    };
    this.#byName.set(name, account);
    return account;
  }
}
