import { askFirst } from '#common/alerts/askFirst.ts';
import { toNumbers } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { BuffType } from '#framework/ids/BuffType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import type { TaskMsg } from './records/TaskMsg.ts';
import { marchFood, marchSeconds } from './rules/marches.ts';
import { getDotOwnerType, showSignName } from './rules/owners.ts';
import { showDetectAlert } from './rules/scouting.ts';
import * as tiles from './rules/tiles.ts';
import { dotKeyOf, footprintKeys, tileOfKey } from './rules/WorldGrid.ts';
import { WorldConfig } from './WorldConfig.ts';
import { WorldConst } from './WorldConst.ts';
import { ArmyOrderKind } from './WorldEnums.ts';

const searchIcons: Readonly<Record<number, readonly [source: string, scale: number]>> = {
  [SearchCategory.rebel]: ['v1_img_luanjun_lv3_4_png', 0.7],
  [SearchCategory.yinbi]: ['v1_img_res1_png', 0.9],
  [SearchCategory.tie]: ['v1_img_res2_png', 0.9],
  [SearchCategory.mu]: ['v1_img_res3_png', 0.9],
  [SearchCategory.shitou]: ['v1_img_res4_png', 0.9],
  [SearchCategory.lc]: ['v1_img_res5_png', 0.9],
  [SearchCategory.dz_rebel]: ['v1_img_panjun_lv1_png', 0.7],
  [SearchCategory.zj_rebel]: ['v1_img_huangjin_lv1_png', 0.7],
};

/** How far below an object's middle its level and its name stand, by the tiles along its side. */
const levelOffsets = [0, 17, 42, 99, 125, 122];
const nameOffsets = [0, 23, 48, 104, 131, 128];

const buffs = () => modelOf(ControllerConst.Buff);

/** The rules of the world that many screens share. The parts stand in `rules/`. */
export const WorldUtils = {
  ...tiles,
  getDotKey: dotKeyOf,
  getXYByDotKey: tileOfKey,
  getOccupDotKeyList: footprintKeys,
  showDetectAlert,
  getDotOwnerType,
  showSignName,
  getDotLvOffsetY: (size: number): number => levelOffsets[size] ?? 0,
  getDotNameOffsetY: (size: number): number => nameOffsets[size] ?? 0,

  /** How many armies may be out at once. */
  getWorldQueueLimit: (): number =>
    Math.trunc(Number(AvatarConfig.getInitValue('armyNum'))) +
    (buffs()?.getBuffAddByEffectType(EffectTypeIds.Worldqueue) ?? 0),

  /** Seconds from the own city to a tile, with the buffs of those `EffectTypeIds`. 0 until the city's place is known. */
  getMoveTime(x: number, y: number, effects: readonly number[]): number {
    const city = modelOf(ControllerConst.World)?.getMyCityDotPos();
    return city ? marchSeconds(WorldConfig.getInitValue, city, { x, y }, buffs()?.getBuffAddByEffectIds(effects)) : 0;
  },

  /** Grain for one attack. */
  getFoodCost: (seconds: number, troops: number): number =>
    marchFood(WorldConfig.getInitValue, seconds, troops, buffs()?.getBuffAddByEffectType(EffectTypeIds.FoodCost)),

  /** How many armies may gather at once. */
  getGatherNum: (): number =>
    Math.trunc(Number(WorldConfig.getInitValue('gatherNum'))) +
    (buffs()?.getBuffAddByEffectType(EffectTypeIds.GatherNum) ?? 0),

  /** While one of these events runs, the search offers its rebels. */
  getEventOpenId: (): number[] => toNumbers(WorldConfig.getInitValue('eventOpen'), ';'),

  getSearchData(category: number): { source: string; scale: number } {
    const [source, scale] = searchIcons[category] ?? ['', 0.9];
    return { source, scale };
  },

  /** Asks first if a peace shield holds. Kind 1 is an item that gives another one; all else would end the shield. */
  protectStateChange(action: () => unknown, kind = 2): void {
    if (buffs()?.getBuffItemRemainCd(BuffType.AvoidWar)) askFirst(App.tr(kind === 1 ? 20208 : 20209), action);
    else action();
  },

  /** Calls an army home. */
  doBackInTask(task: TaskMsg): void {
    const order = { taskUUID: task.getUuid(), orderNumber: ArmyOrderKind.recall };
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.INPUT_TASK_REQ, order);
  },

  /** Opens the card of a lord, and hands `extra` on to it. */
  getPlayerInfo(lord: number, extra: object = {}): void {
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.LOADAVA_REQ, lord, extra);
  },

  /** Closes the menu of the place that was tapped on the map. */
  hideWorldDotUi(): void {
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.HIDE_WORLD_DOT_UI);
  },

  showRedBorderCheck(): void {
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_RED_BORDER_CHECK);
  },

  /** Opens a rally in the war hall. */
  showLeagueWarMoreView(war: number): void {
    App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_LOAD_WARS_REQ, war);
  },

  getWorldView: () => App.ViewManager.getOpenView(ViewConst.WorldBase),
  getWorldLayer: () => App.ViewManager.getOpenView(ViewConst.WorldBase)?.getWorldLayer(),
};
