import type { EventBody } from '../activity/messages.ts';

export interface HeroRebornActBody extends EventBody {
  /** The heroes who can be reset in this run. */
  heroList?: readonly number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    HERORESET_REQ: { hid: number };
    HERORESET_RES: HeroRebornActBody;
  }
}
