import { FunctionID } from '#boot/platform/FunctionID.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { shipLeave } from '#modules/city/ship/ShipConst.ts';
import { OverViewMenus } from '#modules/mission/overview/OverViewMenus.ts';
import type { HomeActIconView } from '../events/HomeActIconView.ts';
import { HomeTaskView } from '../task/HomeTaskView.ts';
import { HeadPlayer } from './HeadPlayer.ts';
import { ShipIconView } from './ShipIconView.ts';

const isOpen = (system: number) => AvatarUtil.getIsSysOpen(system, false);

const nothing = { isShow: false, red: false };
/** The ship's place among the entries. */
const shipIndex = 3;
/** Kind of a link, as tables hold it. */
const toShip = 5;
/** After these the ship is gone, whatever its record says. */
const departures: readonly unknown[] = [ProtoType.SHIP_GET_WARD_RES, shipLeave];

/** The part of the bar that leads to other screens: events, shop, ship, quests. */
export class HeadEntries extends HeadPlayer {
  /** False while the events are locked: then news of quests and story may open them. */
  actOpened = true;
  protected ship: ShipIconView | undefined;
  protected taskItem: HomeTaskView | undefined;
  /** What has to be shown anew. */
  private readonly due = new Set<() => void>();

  override updateByAvatarModel(): void {
    super.updateByAvatarModel();
    this.taskItem?.updateGuideState();
  }

  // ---- events ----

  updateByActivityModel(): void {
    this.actOpened = isOpen(SystemId.eventHub);
    if (!this.actOpened) return;
    this.activity.dot = this.hasNews(ActivityType.ACTIVITY);
    this.welfare.dot = this.hasNews(ActivityType.WELFARE);
    if (!platform.enableFunc(FunctionID.QQKJ)) this.updateByAvatarModel();
  }

  private hasNews(hub: ActivityType): boolean {
    return this.eventsOf(hub).some(({ red }) => red > 0);
  }

  eventsOf(hub: ActivityType) {
    return ActivityUtil.getActivityList(hub) ?? [];
  }

  /** The signs of events. It opens when it is first asked for, if the player has come so far. */
  getHomeActIconView(): HomeActIconView | undefined {
    const column = App.ViewManager.getOpenView(ViewConst.HomeActIconView);
    if (column || !isOpen(SystemId.eventIcons)) return column;
    return App.ViewManager.open(ViewConst.HomeActIconView);
  }

  openHomeActIconView(): void {
    this.unfoldBtn.visible = false;
    const column = this.getHomeActIconView();
    if (this.visible && ActivityUtil.getActivityShowIds().length) column?.doEnterAnim();
    else column?.setVisible(false);
  }

  closeHomeActIconView(): void {
    const column = this.getHomeActIconView();
    if (!column) return;
    column.setVisible(false);
    this.unfoldBtn.visible = true;
  }

  /** The signs of events go and come with the bar: they would lie over the screens that hide it. */
  override setVisible(visible: boolean): void {
    const changes = visible !== this.visible;
    super.setVisible(visible);
    if (changes && visible) this.catchUp();
    if (changes && App.ViewManager.isOpen(ViewConst.HomeActIconView) && !this.unfoldBtn.visible)
      this.openHomeActIconView();
  }

  // ---- ship and shop ----

  updatShipModel(notice?: unknown): void {
    const ship = modelOf(ControllerConst.Ship);
    const hasLeft = departures.includes(notice) || (ship?.all && notice === ProtoType.SHIP_ATK_PIRATE_RES);
    if (ship?.st !== 1 || hasLeft) {
      this.removeShip();
      return;
    }
    if (!this.ship) {
      this.ship = this.rightGroup.add(new ShipIconView(), shipIndex);
      this.ship.setCallback(this.onEnterShip, this);
    }
    this.ship.bgImg = ship.ty === 1 ? 'v1_img_sc2_png' : 'v1_img_zc2_png';
    this.ship.updateCd(ship.getEndTime() / 1000);
  }

  protected removeShip(): void {
    this.ship?.stopUpdateHandler();
    this.ship?.destroy();
    this.ship = undefined;
  }

  /** Opens the ship, also from the world. */
  onEnterShip(): void {
    ShowUtils.jump([toShip]);
  }

  updateByShopModel(): void {
    const shop = modelOf(ControllerConst.Shop);
    this.shop.dot = (shop?.getRedNum() ?? 0) > 0;
  }

  // ---- what waits to be done ----

  /** One tap helps all members of the alliance. */
  updateByLeagueModel(): void {
    const league = modelOf(ControllerConst.League);
    this.helpBtn.visible = !!league?.getLeague() && !!league.helpData?.isHasHelp();
  }

  /** Asks some 25 models, and many of them may tell of a change in one frame. */
  updateOverViewBtnShow(): void {
    this.soon(this.showOverViewBtn);
  }

  private showOverViewBtn(): void {
    const { isShow, red } = (isOpen(SystemId.overview) && OverViewMenus.getOverViewIsShow()) || nothing;
    this.overViewGp.visible = isShow;
    this.overViewGp.dot = red;
  }

  /** With the next frame, once for all that has changed until then. Below a screen that covers the bar it waits. */
  protected soon(step: () => void): void {
    this.due.add(step);
    if (!App.TimerManager.isExists(this.catchUp, this)) App.TimerManager.doFrame(1, 1, this.catchUp, this);
  }

  private catchUp(): void {
    if (!this.visible) {
      if (isOpen(SystemId.overview)) OverViewMenus.forgetGone();
      return;
    }
    const steps = [...this.due];
    this.due.clear();
    for (const step of steps) step.call(this);
  }

  /** The line of quests is there while there is anything to tell. */
  updateTaskShow(): void {
    if (modelOf(ControllerConst.Mission)?.getHomeTaskData() || modelOf(ControllerConst.Plot)?.getHomeShowPlotTag()) {
      this.taskItem ??= this.taskGroup.add(new HomeTaskView());
      this.taskItem.updateTaskShow();
      return;
    }
    this.taskItem?.cancleTaskFingerGuide();
    this.taskItem?.destroy();
    this.taskItem = undefined;
  }

  /** Does what a tap on the task's line does. */
  onTaskHandler(): void {
    this.taskItem?.onTaskHandler();
  }

  followMainQuest(): void {
    this.taskItem?.followMainQuest();
  }

  /** Called when the player comes back from a chapter that he has won. */
  setTaskFingerGuide(): void {
    this.taskItem?.cancleTaskFingerGuide();
    this.taskItem?.setTaskFingerGuide();
  }
}
