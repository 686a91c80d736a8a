import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { BuildState } from '#modules/build/build/BuildState.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import type { CampVo } from '#modules/build/camp/CampVo.ts';
import type { HospitalVo } from '#modules/build/hospital/HospitalVo.ts';
import type { ProductionVo } from '#modules/city/production/ProductionVo.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { BookUtil } from '#modules/equip/book/BookUtil.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';

const type = BuildBubbleType;

/** What the sign over a roof announces, and what its picture needs to know besides. */
export type Bubble = readonly [kind: BuildBubbleType, param?: number | undefined];

type Wish = Bubble | undefined | false;

const first = (...wishes: readonly (readonly [boolean | undefined, BuildBubbleType])[]): Wish => {
  const wish = wishes.find(([holds]) => holds);
  return wish && [wish[1]];
};

const trained =
  (kind: BuildBubbleType) =>
  (camp: BuildVo): Wish =>
    (camp as CampVo).getRecruitedQue().length > 0 && [kind];

/** The number of the workshop's first finished product. */
export const finishedProduct = (workshop: BuildVo): number | null => (workshop as ProductionVo).getFinishFirstId();

function charts(): Wish {
  const model = modelOf(ControllerConst.Armor);
  if (!model) return undefined;
  const mayWear = [1, 2, 3, 4, 5, 6].some((position) => model.getHeroPosRed(model.getSlotDatas(position)));
  return first([mayWear, type.ARMOR], [model.getMainIsStrengthen(), type.ARMOR_STRENGTH]);
}

function hospital(building: BuildVo): Wish {
  const record = building as HospitalVo;
  if (record.isCanGet()) return [type.HOSPITAL, record.getBubbleType()];
  const hero = modelOf(ControllerConst.Hero)?.getBubbleHeroId() ?? 0;
  return hero !== 0 && [type.HEROREVIVAL, hero];
}

function workshop(building: BuildVo): Wish {
  const product = finishedProduct(building);
  return product !== null && [type.SMELTERY, product];
}

/** Offices can be filled once they are open. */
function palace(): Wish {
  const model = AvatarUtil.getIsSysOpen(SystemId.offices, false) ? modelOf(ControllerConst.Official) : undefined;
  return (model?.isInterior() || model?.isMilitary()) && [type.PALACE_OFFICIAL];
}

/** The wish of each building. */
const wishes: Readonly<Record<number, (building: BuildVo) => Wish>> = {
  [BuildId.INFANTRY]: trained(type.INFANTRYFINISH),
  [BuildId.SOWAR]: trained(type.SOWARFINISH),
  [BuildId.ARCHER]: trained(type.ARCHERFINISH),
  [BuildId.SCHEMER]: trained(type.SCHEMERFINISH),
  [BuildId.ARMOR]: charts,
  [BuildId.BOOK]: () => {
    return first(
      [BookUtil.existEquipBook(), type.BOOK_EQUIP],
      [BookUtil.canStrengBook(), type.BOOK_STRENGTH],
      [BookUtil.canReformBook(), type.BOOK_REFORM],
    );
  },
  [BuildId.HEROS]: () => modelOf(ControllerConst.Hero)?.recruitVo?.canFreeRecruit() && [type.RECRUIT_HERO],
  [BuildId.HOSPITAL]: hospital,
  [BuildId.SMELTERY]: workshop,
  [BuildId.ARENA]: () => (modelOf(ControllerConst.Arena)?.c ?? 0) > 0 && [type.ARENA],
  [BuildId.CITYWALL]: () => !!CityWallUtil.getCwvo()?.getTrapMakeQueVoCanGet() && [type.CITYTRAPGET],
  [BuildId.PRISON]: () => {
    const model = modelOf(ControllerConst.Prison);
    return (
      model &&
      first([model.getCustodyNum() > 0, type.PRISON_CAPTURE], [model.getCapturedNum() > 0, type.PRISON_CAPTURED])
    );
  },
  [BuildId.PALACE]: palace,
  [BuildId.FEATHER]: () => modelOf(ControllerConst.Feather)?.isCanCallFeather() && [type.FEATHER],
  [BuildId.DEVICES]: () => {
    const model = modelOf(ControllerConst.Devices);
    return (
      model &&
      first([model.isRecruitRedDot() > 0, type.DEVICES_RECRUIT], [model.isDevicesViewRedDot() > 0, type.DEVICES])
    );
  },
  [BuildId.TACTICALCENTER]: () => modelOf(ControllerConst.WarHall)?.getIsWarHallRed() && [type.TACTICALCENTER],
};

const isWorkedOn = ({ state }: BuildVo): boolean => state !== BuildState.FREE;

/** Whether the running study can be shortened for free. */
export function hasFreeStudy(): boolean {
  const study = modelOf(ControllerConst.Tnoly);
  return !!study?.isResearching() && study.isHaveFreeSpeed();
}

/** Whose work the alliance can be asked to help with. */
export function helpFor(building: BuildVo): 'building' | 'study' | undefined {
  if (isWorkedOn(building) && building.reqHelp === 0) return 'building';
  const study = building.id === BuildId.TECHNOLOGY ? modelOf(ControllerConst.Tnoly) : undefined;
  return study?.isResearching() && !study.isTnolyFinished() && study.reqHelp === 0 ? 'study' : undefined;
}

/** A building has one sign at most. What saves time comes first. */
export function bubbleOf(building: BuildVo): Bubble | undefined {
  if (building.isLock) return undefined;
  if (building.getHasFreeSpeedUpBubble()) return [type.FREESPEEDUP];
  if (building.id === BuildId.TECHNOLOGY && hasFreeStudy()) return [type.TNOLYFREESPEED];
  if (helpFor(building) && LeagueUtil.isHave()) return [type.ASKHELP];
  return (building.isCreated && wishes[building.id]?.(building)) || undefined;
}
