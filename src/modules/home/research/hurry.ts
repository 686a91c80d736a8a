import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { BuildController } from '#modules/build/build/BuildController.ts';
import { SpeedType } from '#modules/build/build/SpeedType.ts';
import { modelOfResearch } from './modelOfResearch.ts';

/** Offers the items that shorten the running study. */
export function hurry(): void {
  const science = modelOfResearch().getFinishTnoly();
  if (!science) return;
  App.ControllerManager.getController<BuildController>(ControllerConst.Build)?.openSpeedUpView(
    science,
    SpeedType.SCIENCE_SPEED,
  );
}
