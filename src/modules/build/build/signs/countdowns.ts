import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ProductionConfig } from '#modules/city/production/ProductionConfig.ts';
import type { ProductionVo } from '#modules/city/production/ProductionVo.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import type { CampVo } from '../../camp/CampVo.ts';
import type { HospitalVo } from '../../hospital/HospitalVo.ts';
import { BuildCDType as Kind } from '../BuildCDType.ts';
import { BuildConfig } from '../BuildConfig.ts';
import type { BuildVo } from '../records/BuildVo.ts';

/** A work of a building: seconds left, and seconds in all. */
interface Work {
  readonly icon: string;
  left(building: BuildVo): number;
  total(building: BuildVo): number;
}

const research = () => modelOf(ControllerConst.Tnoly);
const firstProduct = (workshop: BuildVo) => (workshop as ProductionVo).productQueues[0];
const trapBatch = () => CityWallUtil.getCwvo()?.getTrapMakeQueVoMarking();

export const works: Readonly<Record<Kind, Work>> = {
  [Kind.LVUP]: {
    icon: 'icon/hammer',
    left: (building) => building.getUpLeftTime(),
    total: ({ level, id }) => BuildConfig.getBuildUpTime(level + 1, id),
  },
  [Kind.TRAIN]: {
    icon: 'icon/infantry',
    left: (camp) => (camp as CampVo).getWordCd(),
    total: (camp) => (camp as CampVo).getRecruitingQue()?.getTotalTime(camp.level, camp.id) ?? 0,
  },
  [Kind.TNOLY]: {
    icon: 'icon/research',
    left: () => research()?.getLeftTime() ?? 0,
    total: () => (research()?.ns && research()?.getResearchingTotalTime()) || 0,
  },
  [Kind.HOSPITAL]: {
    icon: 'icon/herb',
    left: (hospital) => (hospital as HospitalVo).getLeftTime() ?? 0,
    total: (hospital) => (hospital as HospitalVo).ht,
  },
  [Kind.PRODUCT]: {
    icon: 'icon/craft',
    left: (workshop) => (workshop as ProductionVo).getLeftTime(firstProduct(workshop)?.id),
    total: (workshop) => ProductionConfig.getProductItemNeedTime(firstProduct(workshop)?.tid ?? 0) / 1000,
  },
  [Kind.TRAP]: {
    icon: 'icon/skillTrap',
    left: () => (trapBatch()?.getMakeCd() ?? 0) / 1000,
    /** Without the buffs that make it faster: then the bar begins a little further on. */
    total() {
      const batch = trapBatch();
      const trap = batch && BuildConfig.trap[CityWallUtil.getMakeTrapId(batch.trapType) ?? 0];
      return trap ? (trap.time / 1000) * batch.trapNum : 0;
    },
  },
};

/** The work that a kind of building has of its own. */
const own: Readonly<Record<number, Kind>> = {
  [BuildId.ARCHER]: Kind.TRAIN,
  [BuildId.INFANTRY]: Kind.TRAIN,
  [BuildId.SOWAR]: Kind.TRAIN,
  [BuildId.SCHEMER]: Kind.TRAIN,
  [BuildId.TECHNOLOGY]: Kind.TNOLY,
  [BuildId.HOSPITAL]: Kind.HOSPITAL,
  [BuildId.SMELTERY]: Kind.PRODUCT,
  [BuildId.CITYWALL]: Kind.TRAP,
};

/** What runs in a building now; the work on itself comes first. */
export const runningIn = (building: BuildVo): Kind[] =>
  [Kind.LVUP, own[building.id]].flatMap((kind) => (kind && works[kind].left(building) > 0 ? kind : []));
