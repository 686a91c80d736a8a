import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { RankEntry } from '#modules/chat/rank/RankPages.ts';
import type { RankAward } from '../../text/StringUtils.ts';
import { ActivityRankAwardItemSkin } from './ActivityRankAwardItemSkin.ts';
import { showPlaces } from './placeTitle.ts';
import { showAwardState } from './rewardRow.ts';

/** The rewards of one range of places, and who holds it. */
interface PlaceAward {
  /** From 1. */
  readonly index: number;
  readonly award: RankAward;
  /** Whoever stands at that place of the ranking. */
  readonly rankData: RankEntry | undefined;
  readonly isCanGet: boolean;
  readonly isGot: boolean;
  readonly isShowServer?: boolean;
  /** Nobody holds a place yet: there are no names and nothing to claim. */
  readonly isHideGeter?: boolean;
}

const medals = 3;

/** For modes whose rewards come by mail. Where they can be claimed, the row's own class does that. */
export class PlaceAwardItem extends rowOf(ActivityRankAwardItemSkin)<PlaceAward> {
  protected override dataChanged(): void {
    const { index, award, rankData, isCanGet, isGot, isShowServer = false, isHideGeter = false } = this.data;
    const holder = index <= medals && !isHideGeter && rankData?.rank.r === index ? rankData.rank : undefined;
    showPlaces(this.rankLb, this.rankImg, award, index);
    this.nameLb.text = holder?.n ?? '';
    this.tipLb.markup = holder && isShowServer ? `[${escapeMarkup(holder.srv ?? '')}]` : '';
    const state = isGot ? AwardState.HAVE_GOT : isCanGet ? AwardState.CAN_GET : AwardState.NO_SHOW;
    showAwardState(this, { awardState: isHideGeter ? AwardState.NO_SHOW : state });
    this.itemGroup.show(award.items);
  }
}
