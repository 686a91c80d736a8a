import { ActivityRankAwardItemSkin } from '#common/rewards/rows/ActivityRankAwardItemSkin.ts';
import { showAwardState } from '#common/rewards/rows/rewardRow.ts';
import { formatPlaces } from '#common/text/places.ts';
import type { RankAward } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';

export interface InvadeAward {
  /** What a goal asks for; rewards for places have none. */
  readonly goal?: string;
  /** From 1, with the places that it is for. */
  readonly index?: number;
  readonly places?: Pick<RankAward, 'rank1' | 'rank2'>;
  /** Who holds the place. */
  readonly holder?: string;
  readonly items: RankAward['items'];
  readonly state: AwardState;
  readonly reason?: string | undefined;
  readonly claim?: () => unknown;
}

const medals = 3;

/** A reward of the trial: for a goal, or for a range of places. */
export class InvadeActivityAwardItem extends rowOf(ActivityRankAwardItemSkin)<InvadeAward> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.data.claim?.());
  }

  protected override dataChanged(): void {
    const { goal, index = 0, places, holder = '', items, state, reason, claim } = this.data;
    const hasMedal = !!places && index <= medals;
    const title = hasMedal || !places ? App.tr(3447, '') : formatPlaces(places.rank1, places.rank2);
    this.rankLb.text = goal ?? title;
    this.rankImg.visible = hasMedal;
    this.rankImg.source = hasMedal ? `v1_font_dj${index}_png` : '';
    this.nameLb.text = holder;
    showAwardState(this, { awardState: claim ? state : AwardState.NO_SHOW, reason });
    this.itemGroup.show(items);
  }
}
