import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { FeatherController } from '../FeatherController.ts';
import { FeatherBuyView } from './FeatherBuyView.ts';
import { FeatherSetView } from './FeatherSetView.ts';
import { FeatherStoreView } from './FeatherStoreView.ts';

const { FeatherMain, FeatherBuy, FeatherSet, FeatherStore } = ViewConst;

const FeatherMainSkin = tabbedPage({
  silk: 'garden',
  title: tr(20753),
  help: ViewMapingIndex.FeatherBuy,
  names: [tr(20724), tr(20725), tr(12077)],
  views: [FeatherBuy, FeatherSet, FeatherStore],
});

/** The Feather Hall: summons, the wings of each hero, and the depot. */
export class FeatherMainView extends viewOf(FeatherMainSkin)<FeatherController> {
  protected override _resGroup = 'release_feather';

  /** `argument`: the hero of the page of wings, or the kind that the depot shows. */
  override open(page: number = FeatherBuy, argument?: number): void {
    super.open();
    App.ViewManager.registerSub(FeatherMain, FeatherBuy, { FeatherBuyView }, this.pageGp);
    App.ViewManager.registerSub(FeatherMain, FeatherSet, { FeatherSetView }, this.pageGp);
    App.ViewManager.registerSub(FeatherMain, FeatherStore, { FeatherStoreView }, this.pageGp);
    this.openSelectView(page, argument);
  }

  openSelectView(page: number, argument?: number): void {
    this.tabs.openSeclectView(page, argument);
  }
}
