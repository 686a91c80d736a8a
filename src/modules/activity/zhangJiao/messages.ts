import type { Point } from '#framework/kit/MathUtils.ts';
import type { HuntBody } from '../hunts/messages.ts';

/** Zhang Jiao where he stands on the map. */
export interface ZhangJiaoRecord extends Point {
  id: number;
  /** Row of `zhangjiao_boss`. */
  rTid: number;
  /** Seconds until he leaves. */
  cd: number;
  /** Troops that he has left, and had. */
  trp: number;
  ztrp: number;
}

export interface ZhangJiaoBody extends HuntBody {
  /** Chests that the lord has won. */
  bn?: number;
  vos?: ZhangJiaoRecord[];
  /** A Zhang Jiao who is new, or has changed. */
  zj?: ZhangJiaoRecord;
  /** The id of one who has left. */
  rid?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ZHANGJIAO_SCARVES_REWARD_REQ: { id: number };
    ZHANGJIAO_SCARVES_REWARD_RES: ZhangJiaoBody;
  }
}
