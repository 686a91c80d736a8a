import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ArmorDrillActModel } from '#modules/activity/armorDrillAct/ArmorDrillActModel.ts';

/** The event that makes tries cheaper and spoils richer, while it runs. */
export function drillEvent(): ArmorDrillActModel | undefined {
  const event = modelOf(ControllerConst.ArmorDrillAct);
  return event?.isRunning ? event : undefined;
}
