import { App } from '#framework/App.ts';
import type { ControllerManager } from '#framework/ControllerManager.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { CampConst } from '#modules/build/camp/CampConst.ts';
import { HospitalConst } from '#modules/build/hospital/HospitalConst.ts';
import { ProductionConst } from '#modules/city/production/ProductionConst.ts';
import { CityWallConst } from '#modules/city/wall/CityWallConst.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { TnolyConst } from '../../research/TnolyConst.ts';
import { helpFor } from './bubbleOf.ts';

const type = BuildBubbleType;
const applyFunc: ControllerManager['applyFunc'] = (...call) => App.ControllerManager.applyFunc(...call);

/** What needs no screen: a tap on the building does the same as one on its sign. */
export const quick = {
  finishBuilding: ({ queueId = 0 }: BuildVo) =>
    applyFunc(ControllerConst.Build, BuildConst.BUILD_ACCELERATE_REQ, queueId, 1),
  finishStudy: () =>
    applyFunc(ControllerConst.Tnoly, TnolyConst.SCIENCE_OPERATE_REQ, 1, modelOf(ControllerConst.Tnoly)?.ns ?? 0),
  fetchTroops: ({ location }: BuildVo) => applyFunc(ControllerConst.Camp, CampConst.BUILD_GETTRAINEE_REQ, location),
  fetchHealed: () => applyFunc(ControllerConst.Hospital, HospitalConst.BUILD_GETHEAL_REQ),
  fetchProducts: () => applyFunc(ControllerConst.Production, ProductionConst.PRODUCTION_ONEKEY_GETAWARD_REQ),
  fetchTraps(): void {
    const batch = CityWallUtil.getCwvo()?.getTrapMakeQueVoCanGet();
    if (batch) applyFunc(ControllerConst.CityWall, CityWallConst.BUILD_TRAP_GET_REQ, batch.uid);
  },
} as const;

function askHelp(building: BuildVo): void {
  const work = helpFor(building);
  if (work === 'building') applyFunc(ControllerConst.Build, BuildConst.BUILD_REQUEST_HELP_REQ, building.queueId ?? 0);
  else if (work === 'study') applyFunc(ControllerConst.Tnoly, TnolyConst.SCIENCE_REQUEST_HELP_REQ);
}

const opens =
  <Id extends ViewId>(view: Id, ...args: OpenedWith<Id>) =>
  () =>
    void App.ViewManager.open(view, ...args);

const taps: Readonly<Record<BuildBubbleType, (building: BuildVo) => unknown>> = {
  [type.FREESPEEDUP]: quick.finishBuilding,
  [type.TNOLYFREESPEED]: quick.finishStudy,
  [type.ASKHELP]: askHelp,
  [type.ARCHERFINISH]: quick.fetchTroops,
  [type.INFANTRYFINISH]: quick.fetchTroops,
  [type.SOWARFINISH]: quick.fetchTroops,
  [type.SCHEMERFINISH]: quick.fetchTroops,
  [type.HOSPITAL]: quick.fetchHealed,
  [type.SMELTERY]: quick.fetchProducts,
  [type.CITYTRAPGET]: quick.fetchTraps,
  [type.BOOK_EQUIP]: opens(ViewConst.BookMain),
  [type.BOOK_STRENGTH]: opens(ViewConst.BookMain),
  [type.BOOK_REFORM]: opens(ViewConst.BookMain),
  [type.RECRUIT_HERO]: opens(ViewConst.RecruitHeroView),
  [type.HEROREVIVAL]: opens(ViewConst.HeroRevivalView),
  [type.ARENA]: opens(ViewConst.ArenaMain, ViewConst.ArenaChallenge),
  [type.PRISON_CAPTURE]: opens(ViewConst.PrisonMain, PrisonerType.CAPTIVE),
  [type.PRISON_CAPTURED]: opens(ViewConst.PrisonMain, PrisonerType.CAPTURED),
  [type.PALACE_OFFICIAL]: opens(ViewConst.OfficialMain),
  [type.TACTICALCENTER]: opens(ViewConst.WarHallView),
  [type.ARMOR]: opens(ViewConst.ArmorBuildView),
  [type.ARMOR_STRENGTH]: opens(ViewConst.ArmorBuildView),
  [type.FEATHER]: opens(ViewConst.FeatherMain),
  [type.DEVICES]: opens(ViewConst.DevicesMainView),
  [type.DEVICES_RECRUIT]: opens(ViewConst.DevicesMainView),
};

/** The player has tapped the sign over a roof. */
export const bubbleTapped = (kind: BuildBubbleType, building: BuildVo): unknown => taps[kind](building);
