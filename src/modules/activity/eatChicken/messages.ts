import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';
import type { MealState } from './EatChickenConst.ts';

export interface EatChickenBody extends EventBody {
  /** When there are meals: "12:00–14:00;18:00–20:00". */
  etc?: string;
  /** How it stands with the meal. */
  ck?: MealState;
  /** Stamina that a meal restores. */
  re?: number;
  /** Price of a meal that was missed. */
  bc?: Reward;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CHICKENDINNER_EAT_REQ: Empty;
    CHICKENDINNER_EAT_RES: EatChickenBody;
    CHICKENDINNER_BACK_REQ: Empty;
    CHICKENDINNER_BACK_RES: EatChickenBody;
  }
}
