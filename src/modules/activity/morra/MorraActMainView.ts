import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { MorraScoreAwardView } from './MorraScoreAwardView.ts';
import { MorraView } from './MorraView.ts';

const { MorraActMain, MorraView: game, MorraScoreAward: goals } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MorraView]: MorraView;
    [ViewConst.MorraScoreAward]: MorraScoreAwardView;
  }
}

const model = () => modelOf(ControllerConst.MorraAct);

/** The page of the event. */
export class MorraActMainView extends eventTabsPage([tr(7752), tr(7730)], [game, goals], model) {
  protected override _resGroup = 'release_10027';
  override games = [game];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(MorraActMain, game, { MorraView }, this.pageGp);
    App.ViewManager.registerSub(MorraActMain, goals, { MorraScoreAwardView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(game, model()?.morraRedNum() ?? 0);
    this.tabs.updateBtnRedPoint(goals, model()?.rewardRedNum() ?? 0);
  }
}
