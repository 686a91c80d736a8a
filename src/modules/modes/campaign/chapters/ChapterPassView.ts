import { pressedBy } from '#engine/input/keys.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChapterPassSkin } from './ChapterPassSkin.ts';

/** Every post of a chapter is won. */
export class ChapterPassView extends viewOf(ChapterPassSkin) {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
    this.jumpBtn.on('tap', this.goToTasks, this);
    pressedBy('Enter', this.jumpBtn);
  }

  override open(): void {
    super.open();
    App.SkeletonUtils?.addUIEffect(this.effGrp, 'plx_rwwc_tgcg_002', 0, 0, 0, { fromMiddle: true });
    App.SkeletonUtils?.addUIEffect(this.effGrp2, 'plix_wcrw_tgwc_001', 0, 130, 0, { fromMiddle: true });
    tweenOf(this.addImg, { loop: true }).to({ alpha: 0.2 }, 830).to({ alpha: 0 }, 830);
  }

  private goToTasks(): void {
    const views = App.ViewManager;
    const { ChapterPass, Battle, PostDetail, ChapterPost } = ViewConst;
    if (controllerOf(ControllerConst.Home)?.homeFightState !== 'city')
      views.getOpenView(ViewConst.HomeBottom)?.enterCity();
    else for (const view of [ChapterPass, Battle, PostDetail, ChapterPost]) views.close(view);
    views.getOpenView(ViewConst.HomeHead)?.setTaskFingerGuide();
  }
}
