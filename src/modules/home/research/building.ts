import { ItemConfig } from '#common/items/ItemConfig.ts';
import { addHurry } from '#common/items/useItem.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { BuildCDType } from '#modules/build/build/BuildCDType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { SpeedType } from '#modules/build/build/SpeedType.ts';
import { addSpeedQueue, workQuality } from '#modules/build/build/speedUp/speedQueues.ts';
import { hurry } from './hurry.ts';
import type { ScienceRow } from './ScienceConfig.ts';
import { TnolyBuildVo } from './TnolyBuildVo.ts';
import { TnolyConst } from './TnolyConst.ts';
import { TnolyUtils } from './TnolyUtils.ts';

/** What the city knows of the academy. */

/** The city shows the academy even if the module could not start. */
const research = () => modelOf(ControllerConst.Tnoly);
const left = () => research()?.getLeftTime() ?? 0;
const total = () => (research()?.isResearching() && research()?.getResearchingTotalTime()) || 0;

addBuilding(BuildId.TECHNOLOGY, {
  record: TnolyBuildVo,
  work: { kind: BuildCDType.TNOLY, icon: 'icon/research', left, total },
  effect: { name: 'idle', shows: () => !!research()?.isIdle() },
  enter: () => App.ControllerManager.applyFunc(ControllerConst.Tnoly, TnolyConst.openTnolyMainView),
  deeds: { [BuildActionType.TNOLYSPEED]: hurry },
});

addHurry(PackEff.ScienceSpeedUp, () => left() > 0 && hurry());

addSpeedQueue(SpeedType.SCIENCE_SPEED, ({ name, icon }: ScienceRow) => {
  const ask = (kind: 3 | 4 | 5, item?: number, count?: number) =>
    App.ControllerManager.applyFunc(
      ControllerConst.Tnoly,
      TnolyConst.SCIENCE_OPERATE_REQ,
      kind,
      research()?.ns ?? 0,
      item,
      count,
    );
  return {
    title: 1377,
    picture: icon,
    quality: workQuality,
    text: App.tr(1370, name),
    items: ItemConfig.scienceSpeedItems,
    left: () => (research()?.isResearching() ? left() : 0),
    total,
    price: TnolyUtils.getCostGold,
    finish: () => ask(3),
    shorten: (item, count, buys) => ask(buys ? 5 : 4, item, count),
  };
});
