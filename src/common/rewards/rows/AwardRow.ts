import { type ItemRenderer, rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { AwardState } from '#framework/ids/AwardState.ts';
import type { Pair } from '../../cells/pairs.ts';
import type { Nesting } from '../../lists/finishWithin.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import { ActivityAwardItemSkin } from './ActivityAwardItemSkin.ts';
import { awardsWidth, showAwardState } from './awardState.ts';

/** What a row says of a reward. */
export interface Award {
  /** Markup: what the reward is for, and how far the lord is. */
  readonly titleLb?: string | undefined;
  readonly tipLb?: string | undefined;
  readonly award: readonly Readonly<Pair>[];
  readonly awardState: AwardState;
  /** Words of the button, if not the usual ones. */
  readonly getBtn?: string | undefined;
  /** Picture of the stamp, if it is not the usual one. */
  readonly stamp?: string | undefined;
}

const height = 156;

abstract class Row extends rowOf(ActivityAwardItemSkin)<unknown> implements Nesting {
  /** The button of a reward that was claimed stays, and says so. */
  protected readonly keepsButton: boolean = false;
  /** Rewards that find no room beside the others stand below them, and the row is higher. */
  protected readonly isTall: boolean = false;

  protected override childrenCreated(): void {
    this.getBtn.on('tap', this.act, this);
  }

  /** The button claims the reward, or leads to where it is earned. */
  protected abstract act(): void;

  protected showAward({ titleLb = '', tipLb = '', award, awardState, getBtn, stamp }: Award): void {
    this.titleLb.textFlow = StringUtils.formatTextFlow(titleLb);
    this.tipLb.textFlow = StringUtils.formatTextFlow(tipLb);
    showAwardState(awardState, this.getBtn, this.stateImg, getBtn, this.keepsButton);
    if (stamp && this.stateImg.visible) this.stateImg.source = stamp;
    this.listGrp.width = awardsWidth(this.getBtn, this.stateImg);
    if (this.isTall) this.height = height + this.listGrp.wrap(award.length);
    this.listGrp.show(award);
  }

  scrollerFinish(): void {
    this.listGrp.scrollerFinish();
  }
}

/** Base of the rows in which an event shows its rewards by records of its own: `extends AwardRow<LoginDay>`. */
export const AwardRow = Row as unknown as abstract new <Entry>() => Row & ItemRenderer<Entry>;
