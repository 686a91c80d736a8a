import type { ProtoType } from '../ids/ProtoType.ts';

/**
 * What messages carry, by their names in `ProtoType`. Each module adds its own in its `messages.ts`, so that client and
 * local server read the same. One that is not described can be neither sent nor heard:
 *
 *     declare module './Messages.ts' {
 *       interface Messages {
 *         ITEM_BACKPACK_BUY_REQ: { items: string };
 *         ITEM_BACKPACK_BUY_RES: Empty;
 *       }
 *     }
 */
export interface Messages {
  ACCOUNT_LOGIN_REQ: {
    name: string;
    token: string;
    channel: string | number;
    /** 2 for iOS, else 1. */
    os: number;
    /** The server to enter. */
    sid: string | number;
    ver: string;
  };
  /** The server's half of the key for all that follows. */
  ACCOUNT_LOGIN_RES: { key: string };
}

/** For the local server and tests, which may also name a message that no module has described yet. */
export type MessageBody<Name> = Name extends keyof Messages ? Messages[Name] : unknown;

/** The body of a message that has nothing to say. Inside `declare module` it needs no import. */
export type Empty = Record<string, never>;

type Described = keyof Messages & keyof typeof ProtoType;

export type RequestName = Extract<Described, `${string}_REQ`>;
/** A reply or a push. */
export type IncomingName = Exclude<Described, RequestName>;
/** What a reply or push comes under, such as '-5301': its value in `ProtoType`. */
export type MessageKey<Name extends IncomingName = IncomingName> = (typeof ProtoType)[Name];

/** The name of a request's reply. */
export type ReplyTo<Name> = Name extends `${infer Base}_REQ` ? Extract<`${Base}_RES`, IncomingName> : never;
/** A request whose reply is described too. */
export type AnsweredName = { [Name in RequestName]: [ReplyTo<Name>] extends [never] ? never : Name }[RequestName];

/** Something that was gained, as replies list it. */
export interface Reward {
  /** Any id of the item space. */
  k: number;
  v: number;
}
