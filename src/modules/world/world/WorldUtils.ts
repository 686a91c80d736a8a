import { toNumbers } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { BuffType } from '#framework/ids/BuffType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { marchFood, marchSeconds } from './rules/marches.ts';
import { showDetectAlert } from './rules/scouting.ts';
import * as tiles from './rules/tiles.ts';
import { dotKeyOf, footprintKeys, tileOfKey } from './rules/WorldGrid.ts';
import { WorldConfig } from './WorldConfig.ts';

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

const buffs = () => modelOf(ControllerConst.Buff);

/** The rules of the world that many screens share. The parts stand in `rules/`. */
export const WorldUtils = {
  ...tiles,
  getDotKey: dotKeyOf,
  getXYByDotKey: tileOfKey,
  getOccupDotKeyList: footprintKeys,
  showDetectAlert,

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
    if (buffs()?.getBuffItemRemainCd(BuffType.AvoidWar))
      App.ViewManager.open(ViewConst.CommonAlert, { content: App.tr(kind === 1 ? 20208 : 20209), handler: action });
    else action();
  },
};
