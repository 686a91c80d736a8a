import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { ArcheryActArcView } from './ArcheryActArcView.ts';
import { ArcheryActAwardView } from './ArcheryActAwardView.ts';

const { ArcheryAct, ArcheryActArc: range, ArcheryActAward: goals } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArcheryActArc]: ArcheryActArcView;
    [ViewConst.ArcheryActAward]: ArcheryActAwardView;
  }
}

const model = () => modelOf(ControllerConst.ArcheryAct);

/** The page of the event. */
export class ArcheryActView extends eventTabsPage([tr(20210), tr(7730)], [range, goals], model) {
  protected override _resGroup = 'release_10053';
  override games = [range];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(ArcheryAct, range, { ArcheryActArcView }, this.pageGp);
    App.ViewManager.registerSub(ArcheryAct, goals, { ArcheryActAwardView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(range, model()?.getArcVRed() ?? 0);
    this.tabs.updateBtnRedPoint(goals, model()?.getAwardVRed() ?? 0);
  }
}
