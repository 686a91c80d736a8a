import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { subTabs } from '#modules/pvp/shared/subTabs.ts';
import type { Page, WarController } from './War.ts';

/** A page of a war's screen that has tabs itself. Each tab is told its own id, since one class serves several. */
export abstract class TabsPage extends viewOf(subTabs([], []))<WarController> {
  protected abstract readonly names: readonly number[];
  /** The page's own id among those of the war's screen, and its tabs. */
  protected abstract tabs(): { readonly page: Page; readonly tabs: readonly Page[] };

  protected override childrenCreated(): void {
    const { tabList, contentGroup } = this;
    const { page, tabs } = this.tabs();
    tabList.names = this.names.map((name) => App.tr(name));
    tabList.views = tabs.map(([id]) => id);
    tabList.onSelectHandler = (tab) => this.showTab(tab as ViewId);
    for (const [id, view] of tabs) App.ViewManager.registerSub<ViewId>(page[0], id, view, contentGroup);
  }

  override open(tab: ViewId = this.tabs().tabs[0][0]): void {
    super.open();
    this.showTab(tab);
    this.updateByModel();
  }

  override updateByModel(): void {}

  protected showTab(tab: ViewId): void {
    this.tabList.openSeclectView(tab, tab);
  }

  override close(): void {
    this.tabList.release();
    super.close();
  }
}
