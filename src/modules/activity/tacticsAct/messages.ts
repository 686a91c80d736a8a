import type { TimedOfferBody } from '../offers/TimedOfferVo.ts';

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TACTICS_REQ: { id: number };
    TACTICS_RES: TimedOfferBody;
  }
}
