import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

interface DrillEvent {
  readonly isExist: boolean;
  readonly openState: boolean;
  readonly actData: { getActivityLeftCD(): number };
  /** What is left of the price of a try; with `true` by how much drills bring more. */
  getDiscount(ofSpoils?: true): number;
}

/** The event that makes tries cheaper and spoils richer, while it runs. */
export function drillEvent(): DrillEvent | undefined {
  const event: DrillEvent | undefined = modelOf(ControllerConst.ArmorDrillAct);
  return event?.isExist && event.openState ? event : undefined;
}
