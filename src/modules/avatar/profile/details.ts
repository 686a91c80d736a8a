import { toNumbers } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AvatarDetailKind } from '#framework/ids/AvatarDetailKind.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { AvatarConfig } from './AvatarConfig.ts';
import type { DetailRow } from './config/rows.ts';

/** What the lord and all that is his can do: the lines of `avatar_details`, and where their values come from. */

/** A section of the details. */
export interface AvatarDetails {
  readonly kind: number;
  readonly title: string;
  readonly list: readonly DetailRow[];
  /** Whether its lines are shown. */
  open: boolean;
}

const titles: Readonly<Record<number, number>> = {
  [AvatarDetailKind.STRENGTH]: 10393,
  [AvatarDetailKind.SOLDIER]: 10394,
  [AvatarDetailKind.RES]: 10395,
  [AvatarDetailKind.CITYDEF]: 10396,
  [AvatarDetailKind.OTHERSUP]: 10397,
};

export const getAvatarDetailTitle = (kind: number): string => (titles[kind] ? App.tr(titles[kind]) : '');

export const getAvatarDetails = (): AvatarDetails[] =>
  [...AvatarConfig.getAvatarDetailsDic()]
    .map(([kind, list]) => ({ kind, title: getAvatarDetailTitle(kind), list, open: false }))
    .sort((a, b) => a.kind - b.kind);

function buildingPower(): number {
  const buildings: { strengthPram: number; level: number }[] = Object.values(
    modelOf(ControllerConst.Build)?.getAllBuilds() ?? {},
  );
  return buildings.reduce((sum, { strengthPram, level }) => sum + strengthPram * BuildConfig.getStrengthByLv(level), 0);
}

/** Wounded troops for which there is room. */
function hospitalRoom(): number {
  const hospital = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.HOSPITAL);
  if (!hospital) return 0;
  const base = BuildConfig.getBuildDataByLv(hospital.level)?.hospital ?? 0;
  const reform = Number(BuildConfig.getReformData(hospital.type, hospital.rl)?.[3] ?? 0);
  const buffs = modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(EffectTypeIds.HospitalMaxCount) ?? 0;
  return Math.floor(base * (1 + buffs + reform));
}

const stored = (resource: number) => () => modelOf(ControllerConst.Build)?.getResStora(resource);

/** Lines with a rule of their own; all others add up buffs. */
const values: Readonly<Record<number, () => number | undefined>> = {
  1: () => modelOf(ControllerConst.Avatar)?.getAvatarStrength(),
  2: () => modelOf(ControllerConst.Hero)?.getAllHeroSc(),
  3: buildingPower,
  4: () => modelOf(ControllerConst.CityWall)?.getTrapStrength(),
  5: () => modelOf(ControllerConst.Tnoly)?.getTnolyStrength(),
  6: () => modelOf(ControllerConst.Avatar)?.getArmyStrength(),
  7: () => 0,
  25: stored(ResourceConst.WOOD),
  26: stored(ResourceConst.STONE),
  27: stored(ResourceConst.IRON),
  28: stored(ResourceConst.FOOD),
  29: stored(ResourceConst.SILVER),
  30: () => modelOf(ControllerConst.Build)?.getResSafe(),
  40: () => CityWallUtil.getTrapCapacity(),
  51: hospitalRoom,
  56: () => WorldUtils.getWorldQueueLimit(),
  58: () => WorldUtils.getGatherNum(),
};

/** The attribute that a line of the troops is about. */
function attributeOf(line: number): number | undefined {
  if (line >= 8 && line <= 11) return AttrIds.TROOPS;
  if (line >= 12 && line <= 15) return AttrIds.TACTATK;
  return line >= 16 && line <= 19 ? AttrIds.TACTDEF : undefined;
}

export function getAvatarDetailVal(line: number): number {
  const rule = values[line];
  if (rule) return rule() ?? 0;
  const { buff, officertype } = AvatarConfig.getDetail(line) ?? {};
  const buffs = modelOf(ControllerConst.Buff)?.getBuffAddByEffectIds(toNumbers(buff), attributeOf(line)) ?? 0;
  return buffs + (modelOf(ControllerConst.Hero)?.getOfficialAddById(officertype) ?? 0);
}
