import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { GetTreasureActAwardView } from './GetTreasureActAwardView.ts';
import { GetTreasureActGetView } from './GetTreasureActGetView.ts';

const { GetTreasureAct, GetTreasureActGet: guards, GetTreasureActAward: goals } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GetTreasureActGet]: GetTreasureActGetView;
    [ViewConst.GetTreasureActAward]: GetTreasureActAwardView;
  }
}

const model = () => modelOf(ControllerConst.GetTreasureAct);

/** The page of the event. */
export class GetTreasureActView extends eventTabsPage([tr(20180), tr(20181)], [guards, goals], model) {
  protected override _resGroup = 'release_10049';
  override games = [guards];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(GetTreasureAct, guards, { GetTreasureActGetView }, this.pageGp);
    App.ViewManager.registerSub(GetTreasureAct, goals, { GetTreasureActAwardView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(guards, model()?.getGVRed() ?? 0);
    this.tabs.updateBtnRedPoint(goals, model()?.getAVRed() ?? 0);
  }
}
