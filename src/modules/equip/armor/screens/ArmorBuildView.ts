import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArmorView } from '../positions/ArmorView.ts';
import { ArmorPackView } from './ArmorPackView.ts';

const tabs = [ViewConst.ArmorView, ViewConst.ArmorDepotView] as const;

const ArmorBuildViewSkin = tabbedPage({
  silk: 'camp',
  title: tr(4100),
  help: ViewMapingIndex.Armor,
  names: [tr(4100), tr(4101)],
  views: tabs,
});

/** The frame of the positions' page and of the bag of charts. */
export class ArmorBuildView extends viewOf(ArmorBuildViewSkin) {
  protected override childrenCreated(): void {
    this.setResGp('release_armor');
    App.ViewManager.registerSub(ViewConst.ArmorBuildView, tabs[0], { ArmorView }, this.pageGp);
    App.ViewManager.registerSub(ViewConst.ArmorBuildView, tabs[1], { ArmorPackView }, this.pageGp);
  }

  override open(page: number = ViewConst.ArmorView): void {
    super.open();
    this.tabChange(page);
  }

  tabChange(page: number): void {
    this.tabs.openSeclectView(page);
  }
}
