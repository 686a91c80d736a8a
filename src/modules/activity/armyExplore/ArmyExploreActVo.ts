import { toPairList } from '#common/cells/pairs.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { ArmyExploreActBody, ExploreTier } from './messages.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.ARMYEXPLORE_ACT]: { readonly integral?: string };
  }
}

const nothing: Reward = { k: 0, v: 0 };

export class ArmyExploreActVo extends ActivityVo {
  private conf: NonNullable<ArmyExploreActBody['conf']> = {};
  /** Other than 0: the reward of his place was claimed. */
  take = 0;
  /** Free draws that he has had. */
  free = 0;
  /** His score. */
  itl = 0;
  show: readonly number[] = [];
  ob2: readonly Reward[] = [];
  /** His place, as far as it is known; 0 for none. */
  myRank = 0;

  override updateData(body: ArmyExploreActBody): void {
    super.updateData(body);
    this.conf = body.conf ?? this.conf;
    this.take = body.take ?? this.take;
    this.free = body.free ?? this.free;
    this.itl = body.itl ?? this.itl;
    this.show = body.show ?? this.show;
    this.ob2 = body.ob2 ?? this.ob2;
  }

  // ---- the rules ----

  /** Prices of one draw and of ten, both in the currency of the first. */
  get singleCost(): Reward {
    return this.conf.singleCost?.[0] ?? nothing;
  }
  get tenCost(): Reward {
    return { k: this.singleCost.k, v: this.conf.tenCost?.[0]?.v ?? 0 };
  }

  /** Rewards by places, the first one first. */
  get reward(): readonly ExploreTier[] {
    return (this.conf.reward ?? []).toSorted((a, b) => a.k[0] - b.k[0]);
  }

  /** Who stands behind this place gets nothing. */
  get lastRank(): number {
    return Math.max(0, ...this.reward.map(({ k }) => k[1]));
  }

  get condition(): number {
    return this.conf.condition ?? 0;
  }

  get iconIDList(): readonly number[] {
    return this.conf.icon?.split(',').map(Number) ?? [];
  }

  /** The drop in a ruin, from 1 on. */
  dropOf = (ruin: number): number => this.conf.drop?.find(({ k }) => k === ruin)?.v ?? 0;

  /** Free draws that are left. */
  getFreeTime = (): number => (this.conf.freeTime ?? 0) - this.free;

  /** Score for one piece of a thing. */
  getIntegralByID(id: number): number {
    const rows = Object.values(ActivityConfig.getActivitySub(ActivityIds.ARMYEXPLORE_ACT) ?? {});
    const cell = rows.findLast(({ integral }) => integral)?.integral;
    return toPairList(cell).find(({ k }) => k === id)?.v ?? 0;
  }
}
