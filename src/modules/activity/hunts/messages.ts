import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '../activity/messages.ts';

/** What the hunts for Dong Zhuo and Zhang Jiao have in common. */
export interface HuntBody extends EventBody {
  /** Rebels that the lord has beaten. */
  killCount?: number;
  /** Goals that he has claimed. */
  ids?: number[];
  /** What he has just got for one. */
  reward?: Reward[];
}
