import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { MorraBody } from './messages.ts';

/** Points to reach (`target`), and their reward. */
export interface MorraTarget {
  readonly target: number;
  readonly items: readonly Reward[];
}

export class MorraVo extends ActivityVo {
  /** Points, and games that are left. */
  p = 0;
  g = 0;
  /** 0: the daily box was not opened today. */
  d = 0;
  /** Games that daily quests have brought so far. */
  n = 0;
  t: readonly (number | string)[] = [];
  /** Points for a victory, and for anything else. */
  wp = 0;
  fp = 0;
  w: MorraBody['w'];
  daily: readonly Reward[] = [];
  /** Rewards by their points. */
  reward: readonly MorraTarget[] = [];

  override updateData(body: MorraBody): void {
    super.updateData(body);
    for (const key of ['p', 'g', 'd', 'n', 'wp', 'fp'] as const) this[key] = body[key] ?? this[key];
    this.t = body.t ?? this.t;
    this.daily = body.daily ?? this.daily;
    this.w = body.w ?? this.w;
    if (body.reward)
      this.reward = Object.entries(body.reward)
        .map(([target, items]) => ({ target: Number(target), items }))
        .sort((a, b) => a.target - b.target);
  }
}
