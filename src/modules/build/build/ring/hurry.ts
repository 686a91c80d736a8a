/*
 * Finds the work that the laboratory, the wall or the workshop has running and passes it to the
 * speed-up window. Each deed first looks for such work and does without the window if there is
 * none. A study goes there as it is, while traps and products are first made into a `Making` with
 * name, picture and total time. The boolean result decides about the ring, not about success.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { ProductionConfig } from '#modules/city/production/ProductionConfig.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { BuildConfig } from '../BuildConfig.ts';
import type { BuildVo } from '../records/BuildVo.ts';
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
  // With nothing under study the ring stays open and nothing is said.
  if (!study) return false;
  speedUp(study, SpeedType.SCIENCE_SPEED);
  return true;
};

export const hurryTraps: Deed = () => {
  const batch = CityWallUtil.getCwvo()?.getTrapMakeQueVoMarking();
  // The batch knows its trap type; the table is keyed by the id that `getMakeTrapId` finds for it.
  // If either is missing, the ring closes without a window.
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

export const hurryProduct: Deed = () => {
  // The first queue with time left is taken, even if others run too.
  const queue = ProductionConfig.getWorkshop()?.productQueues.find(({ cd }) => cd > 0);
  const item = queue && ItemConfig.getItemData(ProductionConfig.base[queue.tid]?.itemid);
  if (!queue || !item) {
    say(9106);
    return false;
  }
  const { name, icon = '', quality = 0 } = item;
  // Divided by 1000 to get seconds: 90000 becomes 90.
  const totalTime = ProductionConfig.getProductItemNeedTime(queue.tid) / 1000;
  const making: Making = { name, icon, quality, id: queue.id, totalTime };
  speedUp(making, SpeedType.PRODUCT_SPEED);
  // Unlike the other two, this deed leaves the ring open after the window has been asked for.
  return false;
};
