import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { RankConst } from '#modules/chat/rank/RankConst.ts';

const open =
  <Id extends ViewId>(view: Id, ...args: OpenedWith<Id>) =>
  () =>
    void App.ViewManager.open(view, ...args);
const nothing = () => undefined;

/** Buildings without levels lead to a screen at once. */
const screens: Readonly<Record<number, () => unknown>> = {
  [BuildId.HEROS]: open(ViewConst.RecruitHeroView),
  [BuildId.BOOK]: open(ViewConst.BookMain),
  [BuildId.RANK]: () => App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.openRankMainView),
  [BuildId.TACTICALCENTER]: open(ViewConst.WarHallView),
  [BuildId.ARENA]: () => AvatarUtil.getIsSysOpen(SystemId.arena) && App.ViewManager.open(ViewConst.ArenaMain),
  [BuildId.ARMOR]: open(ViewConst.ArmorBuildView),
  [BuildId.ORDNANCE]: nothing,
  // The ship itself takes the taps.
  [BuildId.WHARF]: nothing,
  [BuildId.BUSINESSSHIP]: nothing,
};

/** What a tap on a building leads to. */
export function openBuilding(building: BuildVo): void {
  if (building.canUp !== 0) {
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
    return;
  }
  const screen = screens[building.id];
  if (screen) screen();
  else Toast.showTipsDownToUp(App.tr('直接打开建筑界面'));
}
