import type { Pair } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import type { RankAward } from '#common/text/StringUtils.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { BossConfig } from './BossConfig.ts';
import { BossRewardType } from './BossConst.ts';
import type { BossModel } from './BossModel.ts';

/** The army whose last blow is rewarded before the server names one. */
const initBossDropID = 10_002;

/** A reward for places in one of the two rankings, or for the last blow. */
export class BossRewardVo {
  readonly startRank: number;
  /** No number where the table names only one end: then nobody gets it. */
  readonly endRank: number;

  constructor(
    private readonly model: BossModel,
    readonly type: BossRewardType,
    private readonly award?: RankAward,
  ) {
    this.startRank = award?.rank1 ?? 0;
    this.endRank = award?.rank2 ?? Number.NaN;
  }

  get rewards(): readonly Pair[] {
    if (this.award) return [...this.award.items];
    const { dropItem, bid } = this.model;
    const drop = dropItem ?? BossConfig.getBossDropId(bid || initBossDropID) ?? 0;
    return ItemConfig.getDropById(drop).map(({ id: k, c: v }) => ({ k, v }));
  }

  isCanGet(): boolean {
    const { atr, dr, onePunch } = this.model;
    if (this.type === BossRewardType.Boss) return onePunch !== 0;
    const place = this.type === BossRewardType.Times ? atr : dr;
    return this.startRank <= place && place <= this.endRank;
  }

  /** Places count once the boss has gone. */
  getState(): AwardState {
    const { obAtk, obDmg, obOne } = this.model;
    const taken = { [BossRewardType.Times]: obAtk, [BossRewardType.Hurt]: obDmg, [BossRewardType.Boss]: obOne };
    const isSettled = this.type === BossRewardType.Boss || this.model.getCdLeft() > 0;
    const isReached = isSettled && this.isCanGet();
    return claimState(isReached && taken[this.type] !== 0, isReached, AwardState.NO_SHOW);
  }
}
