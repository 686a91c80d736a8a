import type { HuntBody } from '../hunts/messages.ts';

export interface DongZhuoBody extends HuntBody {
  /** Rallies against him that the lord can join. */
  mn?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DONGZHUO_CALL_REQ: { itemID: number; x: number; y: number };
    DONGZHUO_CALL_RES: Empty;
    DONGZHUO_KILL_REWARD_REQ: { id: number };
    DONGZHUO_KILL_REWARD_RES: DongZhuoBody;
  }
}
