import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface QQShareBody extends EventBody {
  /** Shares that have counted, and how many were paid. */
  sts?: number;
  rts?: number;
  /** What each share brings, by its number. */
  dr?: Readonly<Record<number, readonly Reward[]>>;
  /** 1: all bring `r`. */
  f?: number;
  r?: Reward[];
  /** Milliseconds until the game can be shared again. */
  cd?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    QQSHARE_SHARE_REQ: Empty;
    QQSHARE_SHARE_RES: QQShareBody;
    QQSHARE_TAKE_AWARDS_REQ: Empty;
    QQSHARE_TAKE_AWARDS_RES: QQShareBody;
  }
}
