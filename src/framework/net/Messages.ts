/**
 * What messages carry, by their names in `ProtoType`. Each module adds its own in its `messages.ts`, so that client and
 * local server read the same:
 *
 *     declare module '../../../framework/net/Messages.ts' {
 *       interface Messages {
 *         ITEM_BACKPACK_BUY_REQ: { items: string };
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

/** Body of a message; `unknown` until a module has described it. */
export type MessageBody<Name> = Name extends keyof Messages ? Messages[Name] : unknown;

/** Something that was gained, as replies list it. */
export interface Reward {
  /** Any id of the item space. */
  k: number;
  v: number;
}
