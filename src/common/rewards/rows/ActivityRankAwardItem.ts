import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Nesting } from '../../lists/finishWithin.ts';
import { type RankAward, StringUtils } from '../../text/StringUtils.ts';
import { ActivityRankAwardItemSkin } from './ActivityRankAwardItemSkin.ts';
import { awardsWidth, showAwardState } from './awardState.ts';

export interface RankAwardRow {
  readonly award: RankAward;
  readonly awardState: AwardState;
  /** What it is for, where that is no range of places. */
  readonly titleStr?: string | undefined;
  /** Markup: who holds the place, and with what. A player's name goes through `escapeMarkup` first. */
  readonly nameStr?: string | undefined;
  readonly tipStr?: string | undefined;
  /** Words of the button, if not the usual ones. */
  readonly getBtnStr?: string | undefined;
  /** The place is the player's own, but he does not get its reward: his button is grey. */
  readonly isBarred?: boolean;
  readonly callback?: (() => unknown) | undefined;
}

/** The rewards for a range of places. The first three places have a medal instead of their number. */
export class ActivityRankAwardItem extends rowOf(ActivityRankAwardItemSkin)<RankAwardRow> implements Nesting {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.data.callback?.());
  }

  protected override dataChanged(): void {
    const { award, awardState, titleStr, nameStr = '', tipStr = '', getBtnStr, isBarred = false } = this.data;
    const { rank1, rank2, items } = award;
    const hasMedal = rank1 >= 1 && rank1 <= 3;
    this.rankImg.visible = hasMedal;
    this.rankImg.source = hasMedal ? `v1_font_dj${rank1}_png` : '';
    this.rankLb.text = titleStr ?? App.tr(3447, hasMedal ? '   ' : `${rank1}-${rank2 ?? rank1}`);
    this.nameLb.textFlow = StringUtils.formatTextFlow(nameStr);
    this.tipLb.textFlow = StringUtils.formatTextFlow(tipStr);
    showAwardState(isBarred ? AwardState.CAN_GET : awardState, this.getBtn, this.imgGot, getBtnStr);
    this.itemGroup.width = awardsWidth(this.getBtn, this.imgGot);
    this.itemGroup.show(items);
    if (isBarred) this.getBtn.enabled = false;
  }

  scrollerFinish(): void {
    this.itemGroup.scrollerFinish();
  }
}
