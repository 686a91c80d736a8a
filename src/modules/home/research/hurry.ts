import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { SpeedType } from '#modules/build/build/SpeedType.ts';
import { modelOfResearch } from './modelOfResearch.ts';

/** Offers the items that shorten the running study. False if there is none. */
export function hurry(): boolean {
  const science = modelOfResearch().getFinishTnoly();
  if (science) controllerOf(ControllerConst.Build)?.openSpeedUpView(science, SpeedType.SCIENCE_SPEED);
  return !!science;
}
