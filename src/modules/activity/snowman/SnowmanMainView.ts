import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { SnowmanRankView, SnowmanRewardView } from './rankTabs.ts';
import { SnowmanView } from './SnowmanView.ts';

const { SnowmanMainView: page, SnowmanView: snowman, SnowmanRankView: ranks, SnowmanRewardView: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SnowmanView]: SnowmanView;
    [ViewConst.SnowmanRankView]: SnowmanRankView;
    [ViewConst.SnowmanRewardView]: SnowmanRewardView;
  }
}

const model = () => modelOf(ControllerConst.Snowman);

/** The event of the snowman who walks the world. */
export class SnowmanMainView extends eventTabsPage([tr(20869), tr(20870), tr(1445)], [snowman, ranks, prizes], model) {
  protected override _resGroup = 'release_10081';
  override games = [snowman];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, snowman, { SnowmanView }, this.pageGp);
    App.ViewManager.registerSub(page, ranks, { SnowmanRankView }, this.pageGp);
    App.ViewManager.registerSub(page, prizes, { SnowmanRewardView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(snowman, model()?.getRedNum() ?? 0);
  }
}
