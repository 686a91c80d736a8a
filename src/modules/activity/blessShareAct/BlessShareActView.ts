import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { BlessShareActActivityView } from './BlessShareActActivityView.ts';
import { BlessShareActGiftView } from './BlessShareActGiftView.ts';

const { BlessShareAct, BlessShareActActivity: packs, BlessShareActGift: gifts } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BlessShareActActivity]: BlessShareActActivityView;
    [ViewConst.BlessShareActGift]: BlessShareActGiftView;
  }
}

const model = () => modelOf(ControllerConst.BlessShareAct);

export class BlessShareActView extends eventTabsPage([tr(20142), tr(20143)], [packs, gifts], model) {
  protected override _resGroup = 'release_10041';

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(BlessShareAct, packs, { BlessShareActActivityView }, this.pageGp);
    App.ViewManager.registerSub(BlessShareAct, gifts, { BlessShareActGiftView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    this.tabs.updateBtnRedPoint(gifts, model()?.getGiftRed() ?? 0);
  }
}
