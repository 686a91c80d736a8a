import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { type RankAward, StringUtils } from '../../text/StringUtils.ts';
import { ActivityRankAwardItemSkin } from './ActivityRankAwardItemSkin.ts';
import { showPlaces } from './placeTitle.ts';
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
    showPlaces(this.rankLb, this.rankImg, award, award.rank1);
    if (titleStr !== undefined) this.rankLb.text = titleStr;
    this.nameLb.textFlow = StringUtils.formatTextFlow(nameStr);
    this.tipLb.textFlow = StringUtils.formatTextFlow(tipStr);
    showAwardState(this, this.data);
    this.itemGroup.show(award.items);
  }
}
