import { say } from '#common/tips/say.ts';
import { letRest } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { ActivityConfig } from '../ActivityConfig.ts';
import type { ActivityController } from '../ActivityController.ts';
import { type ActivityTab, ActivityUtil } from '../ActivityUtil.ts';
import { dailyMark } from '../dailyMark.ts';
import { ActivityMainSkin } from './ActivityMainSkin.ts';
import { EventHead } from './EventHead.ts';

const tabsInView = 5;
const tabWidth = 112;
/** Between two tabs. */
const gap = 1;

/** A screen with a tab for each event of a kind. The page of the chosen one is the event's own view. */
export abstract class EventHub extends viewOf(ActivityMainSkin)<ActivityController> {
  protected abstract get type(): ActivityType;
  protected tabs: readonly ActivityTab[] = [];
  /** The chosen event; 0 while there is none. */
  private event = 0;
  /** Where its tab stood last: when the event leaves, the one that takes that place is chosen. */
  private place = 0;

  protected get id() {
    return this.type === ActivityType.WELFARE ? ViewConst.WelfareMain : ViewConst.ActivityMain;
  }

  protected override childrenCreated(): void {
    for (const event of ActivityConfig.getActivitysByType(this.type)) {
      const page = ActivityUtil.getActivityView(event);
      if (page) App.ViewManager.registerSub(this.id, page.viewId as never, page.view as never, this.contGrp);
    }
    this.fullDlg.title = App.tr(this.type === ActivityType.WELFARE ? 1401 : 1400);
    this.fullDlg.setCloseHandler(() => this.leave());
    // Within the strip, before the first medal and behind the last.
    this.topList.setJianTouPoint(-24);
    this.topList.setArrowOff(-19);
    this.topList.redData = { itemWidth: tabWidth, itemGap: gap, itmeNum: tabsInView };
    this.topList.onSelect = ({ actId }) => this.choose(actId);
  }

  override *drawAhead(): Generator<void> {
    const tabs = ActivityUtil.getActivityList(this.type);
    yield;
    if (tabs[0]) tabs[0].isSelect = true;
    yield* this.topList.fillAhead(tabs, tabsInView);
  }

  /** `event`: the one to show; without it the hub begins with the first. */
  override open(event?: number): void {
    super.open();
    if (event) this.event = event;
    this.refresh();
    if (event) this.topList.scrollToItem(this.tabs.find(({ actId }) => actId === event) ?? this.tabs[0]);
  }

  /** Each push is told twice, and often several at once: the hub looks at the events with the next frame. */
  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (model === modelOf(ControllerConst.Avatar) && notice !== AvatarConst.FIRST_LOGIN_UPDATTE) {
      for (const page of this.contGrp.children)
        if ('head' in page && page.head instanceof EventHead) page.head.showPurses();
      return;
    }
    if (!App.TimerManager.isExists(this.refresh, this)) App.TimerManager.doFrame(1, 1, this.refresh, this);
  }

  private refresh(): void {
    const tabs = ActivityUtil.getActivityList(this.type);
    // With the last event gone its page stays, since there is nothing else to show.
    if (tabs.length === 0) return;
    if (!tabs.some(({ actId }) => actId === this.event)) {
      // A finger may be on its way to the page of the event that has left.
      if (this.tabs.length > 0) letRest(this.contGrp);
      this.event = (tabs[this.place] ?? tabs[0])?.actId ?? 0;
    }
    this.tabs = tabs;
    this.showChosen();
  }

  private showChosen(): void {
    const { event, tabs } = this;
    this.beforeSeen();
    dailyMark.clear(event);
    for (const tab of tabs) {
      tab.isSelect = tab.actId === event;
      if (!tab.isSelect) continue;
      tab.model.firstLoginRedNum = 0;
      tab.red = tab.model.getRedNum();
      this.openPage(tab);
    }
    this.topList.refreshList(tabs);
  }

  /** The chosen event is about to lose the red dot that it has each day. */
  protected beforeSeen(): void {}

  protected openPage({ view, actId }: ActivityTab): void {
    this.place = this.tabs.findIndex((tab) => tab.actId === actId);
    if (!App.ViewManager.isOpen(view)) App.ViewManager.open(view);
  }

  private choose(event: number): void {
    if (event === this.event) {
      App.ViewManager.askAgain();
      return;
    }
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (!this.checkLevel(event)) return;
    this.event = event;
    this.showChosen();
    this.showWhole();
  }

  /** A tab that was tapped at the edge of the strip comes into it. */
  private showWhole(): void {
    const { scContent } = this.topList;
    const left = this.place * (tabWidth + gap);
    const right = left + tabWidth - scContent.width;
    const x = this.topList.getScrollH();
    if (x > left || x < right) scContent.glideTo({ x: x > left ? left : right });
  }

  /** Whether the lord's level opens the event's page. If not, he is told so. */
  private checkLevel(event: number): boolean {
    const level = ActivityUtil.getActivityModelById(event)?.getOpenLevel() ?? 0;
    const isHigh = (modelOf(ControllerConst.Avatar)?.getLv() ?? 0) >= level;
    if (!isHigh) say(20902, level);
    return isHigh;
  }

  /** The close button was tapped. */
  protected leave(): void {
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    // The home screen counts the red dots anew.
    this.controller.model.notify();
  }
}
