import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { StrengthRankActConst } from './StrengthRankActConst.ts';
import { holdsPlace, type OutRank, type PowerGoal, type PowerTier, powerOfLord } from './StrengthRankActVo.ts';

/** A reward for power, or for places. */
export class StrengthRankActItem extends AwardRow<PowerGoal | PowerTier | OutRank> {
  protected override dataChanged(): void {
    if ('k' in this.data) this.showGoal(this.data);
    else this.showTier(this.data);
  }

  private showGoal({ k, v, isGet }: PowerGoal): void {
    const power = powerOfLord();
    const isReached = power >= k;
    this.showAward({
      award: v,
      // A reward that was claimed stays so, but without the power for it nothing can be claimed.
      awardState: isReached ? claimState(isGet === 1, true) : AwardState.CANNOT_GET,
      titleLb: App.tr(12033, formatCount(k)),
      way: { reached: power, goal: k },
    });
  }

  private showTier(tier: PowerTier | OutRank): void {
    const { actState = ActState.running, flag = 0, index = 0 } = modelOf(ControllerConst.StrengthRank)?.actData ?? {};
    const isOut = 'outRank' in tier;
    const isOwn = isOut ? index === -1 : holdsPlace(tier, index);
    const [first = 0, last] = isOut ? [] : tier.rs;
    const atEnd = claimState(isOwn && flag !== 1, true);
    this.showAward({
      award: tier.o,
      awardState:
        actState === ActState.over ? atEnd : actState === ActState.running ? AwardState.CANNOT_GET : AwardState.NO_SHOW,
      ...(isOut ? { titleLb: App.tr(12038, tier.last) } : { places: { rank1: first, rank2: last } }),
      reason: actState === ActState.running ? App.tr(1412) : '',
      isOff: !isOwn,
    });
  }

  protected act(): void {
    const { SCORERANK_TARGETAWARD_REQ, STRENGTHRANK_GETAWARD_REQ } = StrengthRankActConst;
    if ('k' in this.data)
      App.ControllerManager.applyFunc(ControllerConst.StrengthRank, SCORERANK_TARGETAWARD_REQ, this.data.k);
    else App.ControllerManager.applyFunc(ControllerConst.StrengthRank, STRENGTHRANK_GETAWARD_REQ);
  }
}
