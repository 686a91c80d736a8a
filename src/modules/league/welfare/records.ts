import type { Reward } from '#framework/net/Messages.ts';
import type { AllotRecord, HonourRecord } from './messages.ts';

/** Something that an officer has given to a member. `AllotRecord` explains the keys. */
export class WelfareAlotVo {
  readonly leagueName: string;
  readonly memberName: string;
  readonly item: Reward;
  readonly time: number;

  constructor({ l, m, i, time }: AllotRecord) {
    this.leagueName = l;
    this.memberName = m;
    this.item = i;
    this.time = time;
  }
}

/** A line of the honours. `HonourRecord` explains the keys. */
export class WelfareHonorVo {
  readonly tid: number;
  readonly time: number;
  readonly fills: readonly (number | string)[];
  readonly items: readonly Reward[];

  constructor({ tid, t, f = [], item = [] }: HonourRecord) {
    this.tid = tid;
    this.time = t;
    this.fills = f;
    this.items = item;
  }
}

/** What the alliance holds for its members, who has had of it, and what it has achieved. */
export class LeagueWelfareVo {
  items: { id: number; num: number }[] = [];
  alots: readonly WelfareAlotVo[] = [];
  honors: readonly WelfareHonorVo[] = [];
}
