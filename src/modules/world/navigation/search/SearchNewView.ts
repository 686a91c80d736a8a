import { toNumbers } from '#common/cells/pairs.ts';
import { fitRows } from '#common/dialogs/fitWindow.ts';
import { fingerTapped } from '#common/guide.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SearchKind } from '#framework/ids/SearchKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import type { WorldController } from '../../main/WorldController.ts';
import type { FoundDot } from '../../world/messages.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import { foundRows } from './foundRows.ts';
import { fullHeight, SearchNewViewSkin } from './SearchNewViewSkin.ts';

const { rebel, mind, activityRebel } = SearchKind;

const tabNames = { [rebel]: 3198, [mind]: 3199, [activityRebel]: 3181 };

const isEventOn = (): boolean =>
  WorldUtils.getEventOpenId().some((event) => ActivityUtil.getActivityModelById(event)?.isRunning);

/** Lists the nearest rebels, resource sites or troops of an event within a range of levels. */
export class SearchNewView extends viewOf(SearchNewViewSkin)<WorldController> {
  private type: SearchKind | undefined;
  private range = { s: 0, e: 0 };
  /** The last answer of each tab in this opening. */
  private readonly searchItems = new Map<SearchKind, readonly FoundDot[]>();

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.changeTab(tab as SearchKind);
    this.changeBtn.on('tap', () => this.search(false));
    this.startGroup.on('tap', () => this.editRange(0));
    this.endGroup.on('tap', () => this.editRange(1));
  }

  override open(): void {
    super.open();
    const tabs: SearchKind[] = isEventOn() ? [rebel, mind, activityRebel] : [rebel, mind];
    const wanted = this.tabOfTutorial() ?? this.controller.model.prevSearchTab;
    this.type = undefined;
    this.searchItems.clear();
    this.tabList.views = tabs;
    this.tabList.names = tabs.map((tab) => App.tr(tabNames[tab]));
    this.changeTab(tabs.includes(wanted) ? wanted : rebel);
  }

  override dataReloaded(): void {
    if (this.type !== undefined && !this.searchItems.has(this.type)) this.search(true);
  }

  override updateByModel(_model: BaseModel, notice?: Notice, found?: unknown, tab?: unknown): void {
    if (notice !== ProtoType.WORLD_FIND_RES) return;
    this.searchItems.set(tab as SearchKind, found as readonly FoundDot[]);
    if (tab === this.type) this.showFound();
  }

  changeTab(tab: SearchKind): void {
    if (tab === this.type) return;
    if (tab === activityRebel) fingerTapped('activity_rebel_tab_btn');
    this.type = tab;
    this.tabList.openSeclect(tab);
    this.setRange(tab, false);
    this.controller.model.prevSearchTab = tab;
  }

  /** Shows the saved levels of a tab, and what was found with them unless a fresh search is asked for. */
  setRange(tab: SearchKind, isFresh: boolean): void {
    this.range = this.controller.model.getSearchRange(tab) ?? WorldConfig.getDefaultRange(tab);
    this.startLb.text = this.range.s;
    this.endLb.text = this.range.e;
    this.showFound();
    if (isFresh || !this.searchItems.has(tab)) this.search(true);
  }

  /** The tab that the tutorial's step asks for. The step may also set the levels. */
  private tabOfTutorial(): SearchKind | undefined {
    const step = App.NewGuideManager?.currStep;
    if (step?.specialKind !== GuideSpecialstep.World_Search) return undefined;
    const [, tab, levels] = step.specialstep ?? [];
    const { model } = this.controller;
    // A quest may name rebels whom he can't fight before he has beaten the next ones.
    const highest = Number(tab) === rebel ? model.getKilledRebelLv() + 1 : Number.POSITIVE_INFINITY;
    const [start = 0, end = 0] = toNumbers(levels).map((level) => Math.min(level, highest));
    if (levels) model.setSearchRange(Number(tab), start, end);
    return Number(tab) as SearchKind;
  }

  private search(isFresh: boolean): void {
    const { type = rebel, range, controller } = this;
    const { centerDotX: x = controller.model.x, centerDotY: y = controller.model.y } =
      controller.getVisualAngle() ?? {};
    this.applyFunc(WorldConst.WORLD_FIND_REQ, x, y, range.s, range.e, type, isFresh ? 1 : 0);
  }

  private showFound(): void {
    const { type = rebel, range } = this;
    const found = this.searchItems.get(type);
    const all = WorldConfig.getMaxSearchRange(type);
    const hasAllLevels = range.s <= all.s && range.e >= all.e;
    this.list.refreshList(foundRows(found ?? [], type));
    this.list.scrollToTop();
    this.emptyGroup.visible = found?.length === 0 && !hasAllLevels;
    this.emptyAllGroup.visible = found?.length === 0 && hasAllLevels;
    if (found) this.fit(found.length);
  }

  /** As high as what was found. Its head stays where it is, with the tabs under the player's finger. */
  private fit(count: number): void {
    const { commonDlg, list } = this;
    fitRows(commonDlg, list, { count, step: 108, gap: 12, most: 5, head: 144 });
    commonDlg.grpDlg.centerY = (commonDlg.dlgHeight - fullHeight) / 2;
  }

  private editRange(field: 0 | 1): void {
    App.ViewManager.open(ViewConst.WorldSearchKeyBoard, this.type ?? rebel, this.range.s, this.range.e, field);
  }
}
