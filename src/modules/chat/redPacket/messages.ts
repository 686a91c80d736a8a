import type { Reward } from '#framework/net/Messages.ts';
import type { ChatMsg } from '../chat/messages.ts';

/** One share that was grabbed. */
export interface GrabRecord {
  /** Id, name and portrait of who took it. */
  id: number;
  n: string;
  i: number;
  gold: number;
  /** When, in milliseconds. */
  t: number;
}

export interface PacketDetail {
  id: number;
  /** Id, name and portrait of its sender. */
  s: number;
  n: string;
  i?: number;
  /** Shares, and the gold of them all. */
  num: number;
  gold: number;
  /** Milliseconds in which all were taken. */
  sec?: number;
  /** Absent while the player can still grab. */
  vos?: GrabRecord[];
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /**
     * `c` is the channel, `item` is "item:count". To a channel the count is that of the shares, to a friend that of
     * the items.
     */
    ENVELOPE_SEND_REQ: { c: number; item: string };
    ENVELOPE_SEND_RES: Empty;
    ENVELOPE_SEND_FRIEND_REQ: { item: string; target: number };
    ENVELOPE_SEND_FRIEND_RES: Empty;
    ENVELOPE_CHECK_REQ: { eid: number };
    ENVELOPE_CHECK_RES: PacketDetail;
    ENVELOPE_GRAB_REQ: { eid: number };
    ENVELOPE_GRAB_RES: PacketDetail;
    /** Who has grabbed a share, as a line of the chat. With `red` it only tells the packet's new state. */
    ENVELOPE_NOTICE_PUSH: ChatMsg;
  }
}
