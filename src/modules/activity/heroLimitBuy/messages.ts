import type { Pair } from '#common/cells/pairs.ts';
import type { EventBody } from '../activity/messages.ts';

export interface HeroLimitBuyActBody extends EventBody {
  /** The packs on offer: `taskid`, and the seconds for which each still is. */
  open?: Pair[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    FRAGMENTACT_BUY_REQ: { taskId: number };
    FRAGMENTACT_BUY_RES: { ob?: Reward[] };
  }
}
