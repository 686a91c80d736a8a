import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { SpeedType } from '#modules/build/build/SpeedType.ts';
import { modelOfResearch } from './modelOfResearch.ts';

/** Offers the items that shorten the running study. */
export function hurry(): void {
  const science = modelOfResearch().getFinishTnoly();
  if (!science) return;
  controllerOf(ControllerConst.Build)?.openSpeedUpView(science, SpeedType.SCIENCE_SPEED);
}
