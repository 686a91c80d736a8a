import { tabbedPage } from '#common/dialogs/tabbedPage.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GodsuitMakeView } from './composing/GodsuitMakeView.ts';
import type { GodsuitController } from './GodsuitController.ts';
import { GodsuitPackView } from './wearing/GodsuitPackView.ts';
import { GodsuitView } from './wearing/GodsuitView.ts';

const { GodsuitView: wearing, GodsuitMakeView: composing, GodsuitPackView: bag } = ViewConst;

const GodsuitMainSkin = tabbedPage({
  silk: 'court',
  title: tr(21017),
  help: ViewMapingIndex.godsuit,
  names: [tr(21018), tr(21019), tr(4101)],
  views: [wearing, composing, bag],
});

/** The lord's regalia: what he wears, what can be composed, and the spare pieces. */
export class GodsuitMainView extends viewOf(GodsuitMainSkin)<GodsuitController> {
  protected override childrenCreated(): void {
    this.setResGp('release_godsuit');
    const { ViewManager } = App;
    ViewManager.registerSub(ViewConst.GodsuitMainView, wearing, { GodsuitView }, this.pageGp);
    ViewManager.registerSub(ViewConst.GodsuitMainView, composing, { GodsuitMakeView }, this.pageGp);
    ViewManager.registerSub(ViewConst.GodsuitMainView, bag, { GodsuitPackView }, this.pageGp);
  }

  override open(page: number = wearing): void {
    super.open();
    this.updateByModel();
    this.tabs.openSeclectView(page);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(wearing, model.isGodsuitRedDot());
    this.tabs.updateBtnRedPoint(composing, model.getMakeRedDot());
  }
}
