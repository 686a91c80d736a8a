import { toNumbers, toPairList } from '#common/cells/pairs.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { ConditionKind } from '#modules/build/build/ConditionKind.ts';
import type { Condition } from '#modules/build/build/records/Condition.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { modelOfResearch } from './modelOfResearch.ts';
import { type CollegeRow, ScienceConfig } from './ScienceConfig.ts';

/** What must come before a level of a study. */

/**
 * What keeps a level of a study locked, as a text with its values; nothing if it lacks no more than resources. `levelOf`
 * tells how far the player is with others.
 */
export function lockOf(
  level: CollegeRow | undefined,
  levelOf: (science: number) => number,
): readonly [text: number, ...values: unknown[]] | undefined {
  if (!level) return [11058];
  const [lordLevel = 0, palace = 0, academy = 0] = toNumbers(level.limitlv);
  const city = modelOfCity();
  if ((lord()?.lv ?? 0) < lordLevel) return [1316, lordLevel];
  if (city.getBuildNowLv(BuildId.PALACE) < palace) return [1317, palace];
  if (city.getBuildNowLv(BuildId.TECHNOLOGY) < academy)
    return [1366, BuildConfig.getBaseById(BuildId.TECHNOLOGY)?.name];
  const other = toPairList(level.unlock, true).find(({ k, v }) => levelOf(k) < v);
  return other && [11050, ScienceConfig.getScienceById(other.k)?.name, other.v];
}

const costs = [
  ['woodcost', ResourceConst.WOOD],
  ['stonecost', ResourceConst.STONE],
  ['ironcost', ResourceConst.IRON],
  ['farmcost', ResourceConst.FOOD],
  ['gemcost', ResourceConst.SILVER],
] as const;

/** What a level asks for, in the order in which it is shown. The academy stands for lord and palace, which are ahead of it. */
export function getTnolyLvUpConditions(level: number): Condition[] {
  const row = ScienceConfig.getScienceLvUpData(level);
  if (!row) return [];
  const research = modelOfResearch();
  const limits = toNumbers(row.limitlv);
  const others = toPairList(row.unlock, true).filter(({ k }) => k !== row.scienceid);
  const conditions: Condition[] = [
    ...(research.isResearching() ? [{ kind: ConditionKind.RESEARCHING }] : []),
    ...(limits.length === 3 ? limits.slice(2) : []).map((lv) => ({
      kind: ConditionKind.BUILDLV,
      buildId: BuildId.TECHNOLOGY,
      lv,
    })),
    ...others.map(({ k: frontId, v: needLv }) => ({
      kind: ConditionKind.FRONTTNOLY,
      frontId,
      needLv,
      curLv: research.getTnolyStatus(frontId).level,
    })),
    ...costs.flatMap(([column, id]) => {
      const num = row[column];
      return num ? [{ kind: ConditionKind.RESCOST, id, num }] : [];
    }),
  ];
  return conditions.sort((a, b) => a.kind - b.kind);
}
