import type { TimedOfferBody } from '../activity/offers/TimedOfferVo.ts';

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TACTICS_REQ: { id: number };
    TACTICS_RES: TimedOfferBody;
  }
}
