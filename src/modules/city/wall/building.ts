import { ItemConfig } from '#common/items/ItemConfig.ts';
import { addHurry } from '#common/items/useItem.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { BuildCDType } from '#modules/build/build/BuildCDType.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { type Deed, opens } from '#modules/build/build/ring/deeds.ts';
import { SpeedType } from '#modules/build/build/SpeedType.ts';
import { addSpeedQueue, type How, type Making, thingOf } from '#modules/build/build/speedUp/speedQueues.ts';
import { CityWallBuildVo } from './CityWallBuildVo.ts';
import { CityWallConst } from './CityWallConst.ts';
import { CityWallUtil } from './CityWallUtil.ts';
import { fetchTraps } from './fetchTraps.ts';

/** What the city knows of the wall. */

const batchInWork = () => CityWallUtil.getCwvo()?.getTrapMakeQueVoMarking();

const traps: Deed = () => {
  if (!fetchTraps()) App.ViewManager.open(ViewConst.TrapMainView);
  return true;
};

function hurryTraps(): boolean {
  const batch = batchInWork();
  const row = batch && BuildConfig.trap[CityWallUtil.getMakeTrapId(batch.trapType)];
  if (!batch || !row) return false;
  const { name, icon, quality } = row;
  const making: Making = {
    name: App.tr(3716, name, batch.trapNum),
    icon,
    quality,
    id: row.id,
    uid: batch.uid,
    totalTime: CityWallUtil.getMakeCostTime(row.id, batch.trapNum),
  };
  controllerOf(ControllerConst.Build)?.openSpeedUpView(making, SpeedType.TRAP_SPEED);
  return true;
}
addHurry(PackEff.TrapSpeedUp, hurryTraps);

addBuilding(BuildId.CITYWALL, {
  record: CityWallBuildVo,
  work: {
    kind: BuildCDType.TRAP,
    icon: 'icon/skillTrap',
    left: () => (batchInWork()?.getMakeCd() ?? 0) / 1000,
    /** Without the buffs that make it faster: then the bar begins a little further on. */
    total() {
      const batch = batchInWork();
      const trap = batch && BuildConfig.trap[CityWallUtil.getMakeTrapId(batch.trapType)];
      return trap ? (trap.time / 1000) * batch.trapNum : 0;
    },
  },
  signs: [
    {
      kind: BuildBubbleType.CITYTRAPGET,
      isDue: () => CityWallUtil.getCwvo()?.getHasTrapMakeQueVoCanGet(),
      tapped: fetchTraps,
      isQuick: () => true,
    },
  ],
  effect: {
    name: 'idle',
    shows() {
      const wall = CityWallUtil.getCwvo();
      return !!wall && !wall.getHasTrapMaking() && wall.getHasTrapSpace();
    },
  },
  deeds: {
    [BuildActionType.CITYDEFEND]: opens(ViewConst.CityDefendView, true),
    [BuildActionType.CITYTRAP]: traps,
    [BuildActionType.CITYTRAPSPEED]: () => {
      hurryTraps();
      return true;
    },
  },
});

addSpeedQueue(SpeedType.TRAP_SPEED, (making: Making) => {
  const batch = () => CityWallUtil.getCwvo()?.trapMakeQues?.find(({ uid }) => uid === making.uid);
  const ask = (...how: How<1 | 2 | 3>) =>
    App.ControllerManager.applyFunc(ControllerConst.CityWall, CityWallConst.BUILD_TRAP_PROD_ACC_REQ, ...how);
  return {
    ...thingOf(making),
    title: 9081,
    items: ItemConfig.trapSpeedItems,
    left: () => (batch()?.getMakeCd() ?? 0) / 1000,
    price: BuildConfig.getCostByTime,
    finish: () => ask(1),
    shorten: (item, count, buys) => ask(buys ? 3 : 2, item, count),
  };
});
