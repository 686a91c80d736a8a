import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { GuideFingerDir } from '#framework/ids/GuideConst.ts';
import type { HelpStepRow } from '../rows.ts';
import { PromoteItemSkin } from './PromoteItemSkin.ts';

interface Suggestion extends HelpStepRow {
  /** After the player's first defeat a finger points at it. */
  readonly firstFailGuide: boolean;
  readonly follow: () => void;
}

/** A way to grow stronger. */
export class PromoteItem extends rowOf(PromoteItemSkin)<Suggestion> {
  protected override childrenCreated(): void {
    this.clickBtn.on('tap', () => this.data.follow());
  }

  protected override dataChanged(): void {
    this.iconImg.source = this.data.icon;
    this.nameLb.text = this.data.name;
    // Two frames later: the queue takes every finger off once it has opened the screen.
    if (this.data.firstFailGuide) App.TimerManager.doFrame(2, 1, this.point, this);
  }

  private point(): void {
    if (!this.onStage) return;
    // At the picture, from the corner of the popup, with its words on the heading: so all suggestions can be read.
    App.NewGuideManager?.setFingerInUi(this.iconImg, true);
    App.NewGuideManager?.setDir(GuideFingerDir.RightDown);
    App.NewGuideManager?.setTipInUi(this.iconImg, App.tr(3318), 214, -60);
  }
}
