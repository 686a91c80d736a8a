import type { Fill } from './ChatConst.ts';

/** A lord as the chat shows him. */
export interface Contact {
  aid: number;
  /** Name. */
  n: string;
  /** VIP level, frame, portrait and title. */
  v?: number;
  w?: number;
  i?: number;
  t?: number;
  /** Name of his alliance, and his job there. */
  ln?: string;
  lo?: number;
  /** His level of membership at one channel. */
  yel?: number;
  /** `sn` names his server. */
  ava?: { sn: string };
}

export interface ChatMsg {
  /** Absent on notes of who grabbed a red packet. */
  id?: number;
  /** `ChatChannel` and `ChatMsgType`. */
  c: number;
  t?: number;
  /** Sender, absent or 0 for the game; and the addressee of a private message. */
  s?: number;
  a?: number;
  sAct?: Contact;
  rAct?: Contact;
  /** When it was sent, in milliseconds. */
  st: number;
  msg?: string;
  /** Row of `chat_horn`, `chat_notice`, `chat_share` or `chat_auto_speak`, as the type says. */
  temp?: number;
  /** Values for the template, and by their places the qualities in whose colours they stand. */
  f?: Fill;
  q?: Readonly<Record<number, number>>;
  /** Of the operator's notice. `ir` 1: it runs through the marquee, `ct` times, every `si` seconds, at speed `sp`. */
  wo?: { ir?: number; ct: number; si: number; sp: number };
  /** A red packet and its `RedPacketState`. */
  rid?: number;
  red?: number;
  /** A festival gift. */
  oti?: number;

  // ---- added by the client ----
  /** The notice that this one repeats. */
  pid?: number;
  /** 1: a note of who grabbed a red packet. */
  redRecord?: 1;
  myAid?: number;
  /** Runs through the marquee that are left. */
  rollTime?: number;
  /** By `clock.now`: from then on it is no news any more, or no longer true, and stands only in the tabs. */
  oldAt?: number;
  overAt?: number;
}

export interface ChatPush {
  msgs?: ChatMsg[];
  /** The operator withdraws the notice of that id; 0 for all. */
  m?: number;
  /** Lords who have taken another name. */
  acts?: Contact[];
}

export interface ChatLoad {
  msgs?: ChatMsg[];
  /** Private contacts, the most recent first, and those whose messages are unread. */
  acts?: Contact[];
  ur?: number[];
  /** Not 0 once the lord has deleted a contact. */
  sign?: number;
}

/** What lies behind a share: one key for each kind of thing. The module that owns it adds its key in its `shares.ts`. */
export interface SharedThing {
  /** A place in the world, and a war of the alliance. */
  pv?: { x: number; y: number };
  wid?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CHAT_MSG_PUSH: ChatPush;
    /** The message itself comes back with the push. */
    CHAT_MSG_REQ: { channelId: number; content: string; tid?: number };
    CHAT_MSG_RES: Empty;
    CHAT_PRIVATE_MSG_REQ: { tid: number };
    CHAT_PRIVATE_MSG_RES: { msgs?: ChatMsg[] };
    CHAT_LOAD_REQ: Empty;
    CHAT_LOAD_RES: ChatLoad;
    CHAT_HORN_REQ: { type: number; content: string };
    CHAT_HORN_RES: Empty;
    /** The message, its channel, and the cause from 0 to 4. */
    CHAT_REPORT_REQ: { chat: number; cid: number; cause: number };
    CHAT_REPORT_RES: Empty;
    /** Channel, template and its values; `svo` is a `SharedThing` as JSON. */
    CHAT_TEXT_SHARE_REQ: { cid: number; tid: number; fill: Fill; svo?: string };
    CHAT_TEXT_SHARE_RES: Empty;
    CHAT_SHARE_LOAD_REQ: { cid: number; chat: number; lid?: number };
    CHAT_SHARE_LOAD_RES: { vo?: { share?: SharedThing } };
    CHAT_DEL_PRIVATE_REQ: { tid: number };
    CHAT_DEL_PRIVATE_RES: Empty;
    /** The name of a lord, who is then told with his id. */
    CHAT_REPORT_AVATAR_CHECK_REQ: { n: string };
    CHAT_REPORT_AVATAR_CHECK_RES: { i: number; n: string };
    /** The lord, what the player wrote, and the cause. */
    CHAT_REPORT_AVATAR_REQ: { i: number; rc: string; c: number };
    CHAT_REPORT_AVATAR_RES: Empty;
  }
}
