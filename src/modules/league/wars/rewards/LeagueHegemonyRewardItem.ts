import { ActivityRankAwardItemSkin } from '#common/rewards/rows/ActivityRankAwardItemSkin.ts';
import { showAwardState } from '#common/rewards/rows/rewardRow.ts';
import { formatPlaces } from '#common/text/places.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { LeagueHRewardState } from '../../hegemony/LeagueHConst.ts';
import type { LeagueHRewardVo } from '../war/tables.ts';

interface Reward {
  readonly tier: LeagueHRewardVo;
  readonly state: LeagueHRewardState | 0;
  claim(): unknown;
}

const states = {
  0: AwardState.NO_SHOW,
  [LeagueHRewardState.Can]: AwardState.CAN_GET,
  [LeagueHRewardState.Get]: AwardState.HAVE_GOT,
} as const;

/** The rewards for a range of places. Each of the first three places has a medal instead of its number. */
export class LeagueHegemonyRewardItem extends rowOf(ActivityRankAwardItemSkin)<Reward> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.data.claim());
  }

  protected override dataChanged(): void {
    const { tier, state } = this.data;
    const { startRank: from, endRank: to, rewards } = tier;
    const medal = from === to && from >= 1 && from <= 3 ? `v1_font_dj${from}_png` : '';
    this.rankImg.source = medal;
    this.rankImg.visible = !!medal;
    this.rankLb.text = from === 0 ? App.tr(4222) : medal ? App.tr(3447, '   ') : formatPlaces(from, to);
    showAwardState(this, { awardState: states[state] });
    this.itemGroup.show(rewards.map(({ item: { id: k, c: v } }) => ({ k, v })));
  }
}
