import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GodsuitGMView } from './GodsuitGMView.ts';
import { GodsuitStarView } from './GodsuitStarView.ts';

const { GodsuitGMView: suits, GodsuitStarView: stars } = ViewConst;

const GsGmStarSkin = tabbedPage({
  silk: 'court',
  title: tr(21017),
  names: [tr(21022), tr(21023)],
  views: [suits, stars],
});

/** What regalia give that are worn together. */
export class GsGmStarView extends viewOf(GsGmStarSkin) {
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(ViewConst.GsGmStarView, suits, { GodsuitGMView }, this.pageGp);
    App.ViewManager.registerSub(ViewConst.GsGmStarView, stars, { GodsuitStarView }, this.pageGp);
  }

  override open(page: number = suits): void {
    super.open();
    this.tabs.openSeclectView(page);
  }
}
