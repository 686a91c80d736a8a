import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { FosterMaterialView } from './FosterMaterialView.ts';
import { FosterStrRefView } from './FosterStrRefView.ts';

const { FosterActView: page, FosterStrRefView: cards, FosterMaterialView: materials } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FosterStrRefView]: FosterStrRefView;
    [ViewConst.FosterMaterialView]: FosterMaterialView;
  }
}

const model = () => modelOf(ControllerConst.FosterAct);

export class FosterActMainView extends eventTabsPage([tr(1428), tr(1429)], [cards, materials], model, {
  hasPurses: true,
}) {
  protected override _resGroup = 'release_10040';
  override games = [cards, materials];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, cards, { FosterStrRefView }, this.pageGp);
    App.ViewManager.registerSub(page, materials, { FosterMaterialView }, this.pageGp);
  }
}
