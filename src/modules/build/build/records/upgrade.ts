/*
 * Works out what the next level of a building asks for, in two forms built from the same parts.
 * One is a sorted list of conditions, busy builders included; the other is a plain yes or no that
 * leaves the builders out. Both start from the table row of the level above the present one, and
 * both take special levels and costs from the same helpers, so a demand added there reaches both.
 * It also needs a case in `isMet`, where an unknown kind counts as met.
 */
import { toPairList } from '#common/cells/pairs.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { ConditionKind } from '../ConditionKind.ts';
import type { LevelRow } from '../tables/rows.ts';
import type { BuildVo } from './BuildVo.ts';
import type { Condition } from './Condition.ts';
import { modelOfCity } from './modelOfCity.ts';

/** What must come before a building's next level. */

const { BUILDWORKING, BUILDHIRE, BUILDLV, ROLELV, RESCOST } = ConditionKind;

/** Works that keep the builders busy; the second builder can be hired while there is one. */
function busyBuilders(): Condition[] {
  const model = modelOfCity();
  if (model.getHasFreeWorkingQueue()) return [];
  const works = model.buildUpdingList.map((buildData): Condition => ({ kind: BUILDWORKING, buildData }));
  return works.length === 1 ? [...works, { kind: BUILDHIRE }] : works;
}

/** Levels of the lord and the palace, `1:64;2:29`. */
const lateLevels = (cell: string | undefined): Condition[] =>
  toPairList(cell).flatMap(({ k, v: lv }): Condition[] => {
    // A pair of any other kind becomes an empty list, which `flatMap` drops.
    if (k === SysOpenKind.ROLE) return [{ kind: ROLELV, lv }];
    return k === SysOpenKind.PALACE ? [{ kind: BUILDLV, buildId: BuildId.PALACE, lv }] : [];
  });

/** Levels that some buildings ask for besides the one that all do. */
function ownLevels({ id }: BuildVo, row: LevelRow): Condition[] {
  if (id === BuildId.FEATHER) return lateLevels(row.featheruplimit);
  if (id === BuildId.DEVICES) return lateLevels(row.devuplimit);
  // The palace goes on below: its row names other buildings with their levels, and one level of
  // the lord.
  if (id !== BuildId.PALACE) return [];
  const buildings = toPairList(row.buildlimit).map(({ k, v }): Condition => ({ kind: BUILDLV, buildId: k, lv: v }));
  return [...buildings, { kind: ROLELV, lv: row.playlv }];
}

function costs(building: BuildVo, row: LevelRow): Condition[] {
  const { reWood, reStone, reIron } = building;
  const own = building.id === BuildId.FEATHER ? toPairList(row.feathercost) : [];
  // The building gives the base amount and the row a factor: `reWood` 100 with `reduce` 1.5 costs
  // 150 wood. A resource with base 0 is dropped, so no condition appears for it.
  const common = [
    { k: ResourceConst.WOOD, v: reWood * row.reduce },
    { k: ResourceConst.STONE, v: reStone * row.reduce },
    { k: ResourceConst.IRON, v: reIron * row.reduce },
  ].filter(({ v }) => v > 0);
  return [...own, ...common].map(({ k: id, v: num }) => ({ kind: RESCOST, id, num }));
}

/** Nothing for a level that the tables don't know. */
export function upgradeConditions(building: BuildVo): Condition[] {
  const next = building.level + 1;
  const row = BuildConfig.getBuildDataByLv(next);
  if (!row) return [];
  // Buildings in `upLimit` must already have the level aimed at: going from 4 to 5 needs them at
  // 5.
  const behind = (building.upLimit ?? []).map((id): Condition => ({ kind: BUILDLV, buildId: Number(id), lv: next }));
  const conditions = [...busyBuilders(), ...behind, ...ownLevels(building, row), ...costs(building, row)];
  // The numbers of the kinds set the order shown. The sort is stable, so conditions of one kind
  // stay as they were gathered.
  return conditions.sort((a, b) => a.kind - b.kind);
}

/** What the player has to do himself. Busy builders don't count. */
export function isMet(condition: Condition): boolean {
  switch (condition.kind) {
    case BUILDLV:
      return modelOfCity().getBuildNowLv(condition.buildId) >= condition.lv;
    case ROLELV:
      // Without a row for the lord his level counts as 0.
      return (lord()?.lv ?? 0) >= condition.lv;
    case RESCOST:
      return ItemUtils.isItemEnough(condition.id, condition.num);
    default:
      return true;
  }
}

/**
 * Tells whether the level can be raised, checking the building's own state first, then the levels
 * of others. With `withCosts` false, missing resources don't matter.
 */
export function canUpgrade(building: BuildVo, withCosts: boolean): boolean {
  const row = BuildConfig.getBuildDataByLv(building.level + 1);
  if (building.isLock || building.canUp !== 1 || building.isReachMaxLevel() || !row) return false;
  const next = building.level + 1;
  const behind = (building.upLimit ?? []).every((id) => modelOfCity().getBuildNowLv(Number(id)) >= next);
  if (!behind || !ownLevels(building, row).every(isMet)) return false;
  return !withCosts || costs(building, row).every(isMet);
}
