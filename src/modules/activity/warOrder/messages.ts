import type { EventBody } from '../activity/messages.ts';
import type { AwardsType, WarOrderBuyState } from './WarOrderConst.ts';

export interface WarOrderBody extends EventBody {
  /** From 1. */
  week?: number;
  /** Gathered since the last level. */
  exp?: number;
  level?: number;
  /** Progress of the quests, by their ids. */
  ms?: Record<string, number>;
  /** Levels whose rewards the lord has: those for everybody, and those of the paid pass. */
  ls?: number[];
  us?: number[];
  type?: WarOrderBuyState;
  /** Milliseconds until the week ends. */
  cd?: number;
  alGet?: number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    WARORDER_REQ: { lv: number; type: AwardsType };
    WARORDER_RES: WarOrderBody;
    WARORDER_BUY_REQ: { id: number };
    WARORDER_BUY_RES: WarOrderBody;
  }
}
