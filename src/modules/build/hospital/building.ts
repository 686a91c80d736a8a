/*
 * Registers the infirmary with the city as soon as the module is loaded; the calls to
 * `addBuilding`, `addSpeedQueue`, `addHurry` and `addCityCheck` run at import and export nothing.
 * The callbacks read a HospitalVo and leave it unchanged: whatever the player does goes out as a
 * request through the Hospital controller. The helper `left` feeds the countdown of the work, the
 * speed-up queue and the hurry item, so these agree on how many seconds remain.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { addHurry } from '#common/items/useItem.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildActionType } from '../build/BuildActionType.ts';
import { BuildBubbleType } from '../build/BuildBubbleType.ts';
import { BuildCDType } from '../build/BuildCDType.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import { addCityCheck } from '../build/cityChecks.ts';
import { addBuilding } from '../build/features.ts';
import { modelOfCity, present } from '../build/records/modelOfCity.ts';
import { hurries, opens } from '../build/ring/deeds.ts';
import { SpeedType } from '../build/SpeedType.ts';
import { addSpeedQueue, type How } from '../build/speedUp/speedQueues.ts';
import { HospitalConst } from './HospitalConst.ts';
import { HospitalVo } from './HospitalVo.ts';

/**
 * Merges into the registry's interface, so that the type checker knows the record behind this id;
 * it adds nothing at run time.
 */
declare module '../build/features.ts' {
  interface BuildingRecords {
    [BuildId.HOSPITAL]: HospitalVo;
  }
}

/** What the city knows of the infirmary. */

const left = (hospital: HospitalVo) => hospital.getLeftTime() ?? 0;

/** A fallen hero who can be revived. */
const fallenHero = () => modelOf(ControllerConst.Hero)?.getBubbleHeroId() ?? 0;

addBuilding(BuildId.HOSPITAL, {
  record: HospitalVo,
  work: { kind: BuildCDType.HOSPITAL, icon: 'icon/herb', left, total: ({ ht }) => ht },
  signs: [
    {
      kind: BuildBubbleType.HOSPITAL,
      isDue: (hospital) => hospital.isCanGet(),
      param: (hospital) => hospital.getBubbleType(),
      tapped: () => App.ControllerManager.applyFunc(ControllerConst.Hospital, HospitalConst.BUILD_GETHEAL_REQ),
      isQuick: () => true,
    },
    {
      kind: BuildBubbleType.HEROREVIVAL,
      // Depends on the hero model alone, not on the infirmary's record. The id 0 stands for
      // nobody, which is also the answer while there is no hero model.
      isDue: () => fallenHero() !== 0,
      param: fallenHero,
      tapped: () => App.ViewManager.open(ViewConst.HeroRevivalView),
    },
  ],
  effect: { name: 'wounded', shows: (hospital) => hospital.isShowEffect() },
  deeds: {
    [BuildActionType.HOSPITAL]: opens(ViewConst.HospitalView, false),
    [BuildActionType.HOSPITALSPEED]: hurries(SpeedType.HOSPITAL_SPEED),
    [BuildActionType.HEROREVIVAL]: opens(ViewConst.HeroRevivalView, false),
  },
});

addSpeedQueue(SpeedType.HOSPITAL_SPEED, (given: HospitalVo) => {
  const hospital = present(given);
  // The first argument is `t` of BUILD_HEALSPEED_REQ; an item and its count follow when items are
  // used.
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(ControllerConst.Hospital, HospitalConst.BUILD_HEALSPEED_REQ, ...how);
  // Without a row for those being healed the picture is an empty string and the quality 0.
  const { icon = '', quality = 0 } = hospital.getHealConf() ?? {};
  return {
    title: 9013,
    picture: icon,
    quality,
    text: App.tr(9014, formatCount(hospital.getHealNum())),
    items: ItemConfig.hospitalSpeedItems,
    // A function, like `total`, so that each call reads the record again instead of keeping the
    // seconds of the moment when the queue was made.
    left: () => left(hospital),
    total: () => hospital.ht,
    price: BuildConfig.getCostByTime,
    finish: () => ask(1),
    // Five owned items are sent as 2, item, 5; if they are bought for it, as 3, item, 5.
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
});

addHurry(PackEff.HospitalSpeedUp, () => {
  const hospital = modelOfCity().getBuildDataById(BuildId.HOSPITAL);
  // With no infirmary or 0 seconds left the answer is false and the deed is not run.
  return !!hospital && left(hospital) > 0 && hurries(SpeedType.HOSPITAL_SPEED)(hospital);
});

addCityCheck(ControllerConst.Hospital, () => {
  const hospital = modelOfCity().getBuildDataById(BuildId.HOSPITAL);
  // Compares with 0 directly instead of using `left`, which turns a missing time into 0 and would
  // report healing as finished when no time is known.
  if (hospital?.isHH() && hospital.getLeftTime() === 0)
    App.ControllerManager.applyFunc(ControllerConst.Hospital, HospitalConst.BUILD_HEALFINISH_REQ);
});
