import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel, claimedGains } from '../activity/ActivityBaseModel.ts';
import { tierHolds } from '../ranks/tiers.ts';
import { GatherActVo } from './GatherActVo.ts';

/** The resources that are gathered for the contest, in the order of their tabs. */
export const gathered: readonly number[] = [
  ItemIds.WOOD,
  ItemIds.STONE,
  ItemIds.IRON,
  ItemIds.GRASS,
  ItemIds.SILVER_COIN,
];

export class GatherActModel extends ActivityBaseModel<GatherActVo> {
  constructor() {
    const { GatherActView, GatherActRankView, GatherActRewardView, GatherActRewardRankView } = ViewConst;
    const views = [GatherActView, GatherActRankView, GatherActRewardView, GatherActRewardRankView];
    super(ActivityIds.GATHER_ACT, GatherActVo, ...views);
  }

  protected override gainsOf = claimedGains;

  /** The resources of goals whose rewards wait, one for each goal. */
  private waiting(): number[] {
    const { targetReward = [], s = {}, c = {} } = this.actData ?? {};
    const isReady = ({ type, target }: (typeof targetReward)[number]) =>
      (c[type] ?? 0) >= target && !s[type]?.includes(target);
    return targetReward.filter(isReady).map(({ type }) => type);
  }

  rewardNum(): number {
    return this.waiting().length;
  }

  getStageReward(resource: number): number {
    return Number(this.waiting().includes(resource));
  }

  getRankReward(resource: number): number {
    const { rank = {}, rob, rankAwards = [] } = this.actData ?? {};
    const place = rank[resource] ?? 0;
    return Number(!rob?.has(resource) && rankAwards.some((tier) => tierHolds(tier, place)));
  }

  rankRewardNum(): number {
    if (!this.actData?.isTimeUp()) return 0;
    return gathered.reduce((sum, resource) => sum + this.getRankReward(resource), 0);
  }

  protected override getTodo(): number {
    return this.rewardNum() + this.rankRewardNum();
  }
}
