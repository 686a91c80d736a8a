import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarIconSetSkin } from './AvatarIconSetSkin.ts';
import { AvatarBoxsListView, AvatarIconsListView, AvatarTitleListView } from './lists.ts';

/** The lord chooses a portrait, a frame for it and a title. */
export class AvatarIconSetView extends viewOf(AvatarIconSetSkin)<AvatarController> {
  protected override childrenCreated(): void {
    const { ViewManager } = App;
    const own = ViewConst.AvatarIconSetView;
    ViewManager.registerSub(own, ViewConst.AvatarIconsListView, { AvatarIconsListView }, this.pageGrp);
    ViewManager.registerSub(own, ViewConst.AvatarBoxsListView, { AvatarBoxsListView }, this.pageGrp);
    ViewManager.registerSub(own, ViewConst.AvatarTitleListView, { AvatarTitleListView }, this.pageGrp);
  }

  override open(): void {
    super.open();
    this.tabs.openSeclectView(ViewConst.AvatarIconsListView);
  }
}
