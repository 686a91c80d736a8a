import { ItemConfig } from '#common/items/ItemConfig.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { awaited } from '#modules/awaited.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { BuildConfig } from '../BuildConfig.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { SpeedType } from '../SpeedType.ts';
import type { Making } from '../speedUp/speedQueues.ts';

/** Shortens what other modules have running in a building. */

/** Does what a button of the ring stands for. True: the ring closes. */
export type Deed = (building: BuildVo) => boolean;

const speedUp = (running: object, kind: SpeedType) =>
  controllerOf(ControllerConst.Build)?.openSpeedUpView(running, kind);

export const hurryStudy: Deed = () => {
  const research = modelOf(ControllerConst.Tnoly);
  const study = research?.ns ? research.getFinishTnoly() : undefined;
  if (!study) return false;
  speedUp(study, SpeedType.SCIENCE_SPEED);
  return true;
};

export const hurryTraps: Deed = () => {
  const batch = CityWallUtil.getCwvo()?.getTrapMakeQueVoMarking();
  const row = batch && BuildConfig.trap[CityWallUtil.getMakeTrapId(batch.trapType)];
  if (!batch || !row) return true;
  const { name, icon, quality } = row;
  const making: Making = {
    name: App.tr(3716, name, batch.trapNum),
    icon,
    quality,
    id: row.id,
    uid: batch.uid,
    totalTime: CityWallUtil.getMakeCostTime(row.id, batch.trapNum),
  };
  speedUp(making, SpeedType.TRAP_SPEED);
  return true;
};

/** What the workshop's record tells of its works. */
interface Workshop {
  readonly productQueues?: readonly { readonly id: number; readonly tid: number; readonly cd: number }[];
}
export const hurryProduct: Deed = () => {
  const queue = (modelOfCity().getBuildDataById(BuildId.SMELTERY) as Workshop | undefined)?.productQueues?.find(
    ({ cd }) => cd > 0,
  );
  const products = awaited.ProductionConfig;
  const item = queue && ItemConfig.getItemData(products?.base[queue.tid]?.itemid);
  if (!queue || !item || !products) {
    say(9106);
    return false;
  }
  const { name, icon = '', quality = 0 } = item;
  const totalTime = products.getProductItemNeedTime(queue.tid) / 1000;
  const making: Making = { name, icon, quality, id: queue.id, totalTime };
  speedUp(making, SpeedType.PRODUCT_SPEED);
  return false;
};
