import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MissionConfig } from '../MissionConfig.ts';
import { showDrop } from '../rewardGrid.ts';
import { MissionBoxRewardSkin } from './MissionBoxRewardSkin.ts';

/** A box of some other screen. */
interface OtherBox {
  readonly other: true;
  readonly title: string;
  readonly tip: string;
  readonly dropId: number;
  readonly showNum?: boolean;
}

const dailyBox = (score: number, isOpened: boolean): Omit<OtherBox, 'other'> => ({
  title: App.tr(5502),
  tip: isOpened ? App.tr(10388) : App.tr(5515, score),
  dropId: MissionConfig.getBoxDropIdByScore(score),
  showNum: true,
});

/** What is in a box. */
export class MissionBoxRewardView extends viewOf(MissionBoxRewardSkin) {
  /** With the score of a daily box, or with another box. */
  override open(box: number | OtherBox, isOpened = false): void {
    super.open();
    const { title, tip, dropId, showNum = false } = typeof box === 'number' ? dailyBox(box, isOpened) : box;
    this.dlg.title = title;
    this.tipLb.markup = tip;
    this.dlg.dlgHeight = 146 + showDrop(this.rewards, dropId, { showNum });
  }
}
