import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { formatPlaces } from '../../text/places.ts';
import { type RankAward, StringUtils } from '../../text/StringUtils.ts';
import { ActivityRankAwardItemSkin } from './ActivityRankAwardItemSkin.ts';
import { type RewardProgress, showAwardState } from './rewardRow.ts';

export interface RankAwardRow extends RewardProgress {
  readonly award: RankAward;
  /** What it is for, where that is no range of places. */
  readonly titleStr?: string | undefined;
  /** Markup: who holds the place, and with what. A player's name goes through `escapeMarkup` first. */
  readonly nameStr?: string | undefined;
  readonly tipStr?: string | undefined;
  readonly callback?: (() => unknown) | undefined;
}

/** The rewards for a range of places. The first three places have a medal instead of their number. */
export class ActivityRankAwardItem extends rowOf(ActivityRankAwardItemSkin)<RankAwardRow> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.data.callback?.());
  }

  protected override dataChanged(): void {
    const { award, titleStr, nameStr = '', tipStr = '' } = this.data;
    const { rank1, rank2, items } = award;
    const hasMedal = rank1 >= 1 && rank1 <= 3;
    this.rankImg.visible = hasMedal;
    this.rankImg.source = hasMedal ? `v1_font_dj${rank1}_png` : '';
    this.rankLb.text = titleStr ?? (hasMedal ? App.tr(3447, '   ') : formatPlaces(rank1, rank2));
    this.nameLb.textFlow = StringUtils.formatTextFlow(nameStr);
    this.tipLb.textFlow = StringUtils.formatTextFlow(tipStr);
    showAwardState(this, this.data);
    this.itemGroup.show(items);
  }
}
