import type { Reward } from '#framework/net/Messages.ts';
import type { FightReply } from '../campaign/messages.ts';

/** What has changed at the altars; what is left out stays as it was. */
export interface AltarUpdate {
  /** Battles that are open, passed ones too, and those that are passed. */
  open?: number[];
  pass?: number[];
  /** By altar: the seconds for which it stays open. */
  cds?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ALTAR_LOAD_REQ: Empty;
    ALTAR_LOAD_RES: AltarUpdate;
    ALTAR_FIGHT_REQ: { oid: number; hids: string };
    ALTAR_FIGHT_RES: AltarUpdate & FightReply;
    ALTAR_PUSH: AltarUpdate;
  }
}
