import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { Screens, ViewClass, ViewId } from '#framework/view/Screens.ts';
import { subTabs } from './subTabs.ts';

/** A page of a screen, or a tab of a page. */
export type Page = { [Id in keyof Screens]: readonly [id: Id & ViewId, view: ViewClass<Id>] }[keyof Screens];

export type Pages = readonly [Page, ...Page[]];

/** A page of a hub that has tabs itself. Each tab is told its own id, since one class serves several. */
export abstract class TabsPage<Controller extends BaseController> extends viewOf(subTabs([], []))<Controller> {
  protected abstract readonly names: readonly number[];
  /** The page's own id among those of its hub, and its tabs. */
  protected abstract tabs(): { readonly page: ViewId; readonly tabs: Pages };

  protected override childrenCreated(): void {
    const { tabList, contentGroup } = this;
    const { page, tabs } = this.tabs();
    tabList.names = this.names.map((name) => App.tr(name));
    tabList.views = tabs.map(([id]) => id);
    tabList.onSelectHandler = (tab) => this.showTab(tab as ViewId);
    for (const [id, view] of tabs) App.ViewManager.registerSub<ViewId>(page, id, view, contentGroup);
  }

  override open(tab: ViewId = this.tabs().tabs[0][0]): void {
    super.open();
    this.showTab(tab);
    this.updateByModel();
  }

  override updateByModel(_model?: BaseModel, _notice?: Notice): void {}

  protected showTab(tab: ViewId): void {
    this.tabList.openSeclectView(tab, tab);
  }
}
