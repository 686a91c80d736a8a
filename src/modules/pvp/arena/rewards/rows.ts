import { pairsOf } from '#common/goods/offers.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { glowWhileWaiting, shownState } from '../../shared/claiming.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { LuckyAward, ScoreAward } from '../ArenaModel.ts';

const arena = () => controllerOf(ControllerConst.Arena);

export class ArenaScoreRewardItem extends AwardRow<ScoreAward> {
  protected override dataChanged(): void {
    const { score, status, items } = this.data;
    const way = { reached: arena()?.model.itg ?? 0, goal: score };
    this.showAward({ titleLb: App.tr(10437, score), way, award: pairsOf(items), awardState: status });
  }

  protected act(): void {
    arena()?.applyFunc(ArenaConst.ARENA_GET_INTEGRALAWARD_REQ, this.data.score);
  }
}

/** Its record says what a tap does: `claimRankReward`. */
export class ArenaRankRewardItem extends ActivityRankAwardItem {
  protected override dataChanged(): void {
    super.dataChanged();
    glowWhileWaiting(this.getBtn, this.data.awardState);
  }
}

export function claimRankReward(): void {
  const model = arena()?.model;
  if (!model?.yr) say(10478);
  else if (!model.getIsHadGetRankReward()) arena()?.applyFunc(ArenaConst.ARENA_GET_RANKAWARD_REQ);
}

export class ArenaLuckyRankRewardItem extends AwardRow<LuckyAward> {
  protected override dataChanged(): void {
    const { rank, name, state, items } = this.data;
    const titleLb = `${App.tr(10443)} ${rank}`;
    this.showAward({ titleLb, tipLb: escapeMarkup(name), award: pairsOf(items), awardState: shownState(state) });
    glowWhileWaiting(this.getBtn, state);
  }

  protected act(): void {
    if (!arena()?.model.getIsHadGetLuckyReward()) arena()?.applyFunc(ArenaConst.ARENA_GET_LUCKAWARD_REQ);
  }
}
