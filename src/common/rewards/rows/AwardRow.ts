import { type ItemRenderer, rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Pair } from '../../cells/pairs.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import { ActivityAwardItemSkin } from './ActivityAwardItemSkin.ts';
import { type PlaceBand, showPlaces } from './placeTitle.ts';
import { type RewardProgress, showAwardState } from './rewardRow.ts';

/** What a row says of a reward. */
export interface Award extends RewardProgress {
  /** Markup: what the reward is for, and a short note beside it. */
  readonly titleLb?: string | undefined;
  readonly tipLb?: string | undefined;
  /** In the place of a title: the reward is for these places of a ranking. */
  readonly places?: PlaceBand | undefined;
  readonly award: readonly Readonly<Pair>[];
}

abstract class Row extends rowOf(ActivityAwardItemSkin)<unknown> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.act());
  }

  /** The button claims the reward, or leads to where it is earned. */
  protected abstract act(): void;

  protected showAward(award: Award): void {
    const { titleLb = '', tipLb = '', places } = award;
    this.rankImg.visible = false;
    if (places) showPlaces(this.titleLb, this.rankImg, places, places.rank1 === places.rank2 ? places.rank1 : 0);
    else this.titleLb.textFlow = StringUtils.formatTextFlow(titleLb);
    this.tipLb.textFlow = StringUtils.formatTextFlow(tipLb);
    showAwardState(this, award);
    this.listGrp.show(award.award);
  }
}

/** Base of the rows in which an event shows its rewards by records of its own: `extends AwardRow<LoginDay>`. */
export const AwardRow = Row as unknown as abstract new <Entry>() => Row & ItemRenderer<Entry>;
