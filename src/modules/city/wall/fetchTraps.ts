import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CityWallConst } from './CityWallConst.ts';
import { CityWallUtil } from './CityWallUtil.ts';

/** Takes the traps that are ready: until then no others are made. False if there are none. */
export function fetchTraps(): boolean {
  const batch = CityWallUtil.getCwvo()?.getTrapMakeQueVoCanGet();
  if (batch) App.ControllerManager.applyFunc(ControllerConst.CityWall, CityWallConst.BUILD_TRAP_GET_REQ, batch.uid);
  return !!batch;
}
