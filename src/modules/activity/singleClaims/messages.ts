import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

export interface SingleClaimBody extends EventBody {
  /** 1: the gift was taken. */
  t?: number;
  /** 1: the lord has shared the game. */
  s?: number;
}

export interface NewcomerBody extends EventBody {
  /** 1: the gift was taken. */
  hg?: number;
  /** The gift. */
  rw?: Reward[];
  /** Level of the lord that it takes. */
  lv?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ACTIVITY_CL_SHARE_REQ: Empty;
    ACTIVITY_CL_SHARE_RES: SingleClaimBody;
    ACTIVITY_CL_SHARE_TAKE_REQ: Empty;
    ACTIVITY_CL_SHARE_TAKE_RES: SingleClaimBody;
    ACTIVITY_CL_FORCE_TAKE_REQ: Empty;
    ACTIVITY_CL_FORCE_TAKE_RES: SingleClaimBody;
    ACTIVITY_CL_REALNAME_TAKE_REQ: Empty;
    ACTIVITY_CL_REALNAME_TAKE_RES: SingleClaimBody;
    QQSTICKY_TAKE_AWARDS_REQ: Empty;
    QQSTICKY_TAKE_AWARDS_RES: SingleClaimBody;
    QQ_GIFT_REQ: Empty;
    QQ_GIFT_RES: NewcomerBody;
  }
}
