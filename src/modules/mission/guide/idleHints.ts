/** What is proposed to a lord who does nothing. */

import { toNumbers } from '#common/cells/pairs.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { FreeRow } from '#modules/avatar/profile/config/rows.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { CampUtil } from '#modules/build/camp/CampUtil.ts';
import type { HospitalVo } from '#modules/build/hospital/HospitalVo.ts';
import { ProductionConfig } from '#modules/city/production/ProductionConfig.ts';

/** The conditions of a hint. */
export const TaskFreeGuide = {
  sowar_create: 1,
  sowar_free: 2,
  infantry_create: 3,
  infantry_free: 4,
  archer_create: 5,
  archer_free: 6,
  schemer_create: 7,
  schemer_free: 8,
  tnoly_create: 9,
  tnoly_research: 10,
  tnoly_free: 11,
  production_create: 12,
  production_free: 13,
  buyhero_unlock: 14,
  buyhero_free: 15,
  hospital_create: 16,
  hospital_have: 17,
  hospital_free: 18,
} as const;

const building = (id: number) => modelOfCity().getBuildDataById(id);
const stands = (id: number) => () => building(id)?.isCreated;
const hospital = () => building(BuildId.HOSPITAL) as HospitalVo | undefined;

const canTrain = (id: number) => () => {
  const camp = CampUtil.getCampVo(id);
  const hasTeam = CampUtil.getCampRecruitTeamNum() > (camp?.recruitTeams?.length ?? 0);
  return hasTeam && (camp?.cpy ?? 0) > CampUtil.getBingNumByBuildId(id);
};

const conditions: Readonly<Record<number, () => unknown>> = {
  [TaskFreeGuide.sowar_create]: stands(BuildId.SOWAR),
  [TaskFreeGuide.sowar_free]: canTrain(BuildId.SOWAR),
  [TaskFreeGuide.infantry_create]: stands(BuildId.INFANTRY),
  [TaskFreeGuide.infantry_free]: canTrain(BuildId.INFANTRY),
  [TaskFreeGuide.archer_create]: stands(BuildId.ARCHER),
  [TaskFreeGuide.archer_free]: canTrain(BuildId.ARCHER),
  [TaskFreeGuide.schemer_create]: stands(BuildId.SCHEMER),
  [TaskFreeGuide.schemer_free]: canTrain(BuildId.SCHEMER),
  [TaskFreeGuide.tnoly_create]: stands(BuildId.TECHNOLOGY),
  [TaskFreeGuide.tnoly_research]: () => modelOf(ControllerConst.Tnoly)?.getRecommendTnoly(),
  [TaskFreeGuide.tnoly_free]: () => !modelOf(ControllerConst.Tnoly)?.isResearching(),
  [TaskFreeGuide.production_create]: stands(BuildId.SMELTERY),
  [TaskFreeGuide.production_free]: () => (ProductionConfig.getWorkshop()?.getFreeProduceTeamNum() ?? 0) > 0,
  [TaskFreeGuide.buyhero_unlock]: () => !building(BuildId.HEROS)?.isLock,
  [TaskFreeGuide.buyhero_free]: () => modelOf(ControllerConst.Hero)?.recruitVo?.canFreeRecruit(),
  // The reverse of the other buildings' conditions.
  [TaskFreeGuide.hospital_create]: () => !hospital()?.isCreated,
  [TaskFreeGuide.hospital_have]: () => (['hc', 'hi', 'har', 'had'] as const).some((kind) => hospital()?.[kind]),
  [TaskFreeGuide.hospital_free]: () => !hospital()?.isHH(),
};

/** An unknown code holds. */
const holds = ({ condition }: FreeRow): boolean =>
  toNumbers(condition, ';').every((code) => !(code in conditions) || conditions[code]?.());

/** Draws by weight until a row's conditions hold. */
export function drawIdleHint(rows: readonly FreeRow[]): FreeRow | undefined {
  if (rows.length === 0) return undefined;
  let rest = Math.ceil(Math.random() * rows.reduce((sum, { weig1 }) => sum + weig1, 0));
  const drawn = rows.find(({ weig1 }) => {
    rest -= weig1;
    return rest <= 0;
  });
  return !drawn || holds(drawn) ? drawn : drawIdleHint(rows.filter((row) => row !== drawn));
}
