import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What one play has won. */
export interface SlotPrize {
  readonly reward: Reward;
  /** What the reels show: the sign as a digit, once for each reel that shows it. */
  readonly suit: number;
  /** The server's record of a piece of gear. */
  readonly eq?: object;
}

/** All prizes for as many equal signs: 1 for three of them, 3 for one. */
export interface SlotTier {
  readonly order: number;
  readonly rewards: readonly SlotPrize[];
}

/** What all events with reels are told. */
export interface SlotBody extends EventBody {
  reward?: SlotPrize[];
  /** The best prizes. */
  show?: number[];
  slotVoList?: SlotTier[];
  /** What a play has brought besides, if it was paid for: shown with its prizes. */
  drop?: Reward[];
}
