import { buttonList, fullDlg } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArmorView } from '../positions/ArmorView.ts';
import { ArmorPackView } from './ArmorPackView.ts';

const tabs = [ViewConst.ArmorView, ViewConst.ArmorDepotView] as const;

const ArmorBuildViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(4100), help: ViewMapingIndex.Armor, leastHeight: 1138 },
    buttonList('tabList', { names: [tr(4100), tr(4101)], views: tabs }),
    group('contentGrp', whole),
  ),
);

/** The frame of the positions' page and of the bag of charts. */
export class ArmorBuildView extends viewOf(ArmorBuildViewSkin) {
  protected override childrenCreated(): void {
    this.setResGp('release_armor');
    App.ViewManager.registerSub(ViewConst.ArmorBuildView, tabs[0], { ArmorView }, this.contentGrp);
    App.ViewManager.registerSub(ViewConst.ArmorBuildView, tabs[1], { ArmorPackView }, this.contentGrp);
  }

  override open(page: number = ViewConst.ArmorView): void {
    super.open();
    this.tabChange(page);
  }

  tabChange(page: number): void {
    this.tabList.openSeclectView(page);
  }
}
