import { BaseProxy } from '#framework/BaseProxy.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WarHallController } from './WarHallController.ts';
import { WarHallVo } from './WarHallVo.ts';

export class WarHallProxy extends BaseProxy<WarHallController> {
  constructor(controller: WarHallController) {
    super(controller);
    this.listen('BUILD_WARHALL_RES', (winners, key) => {
      // Some channels have no such building.
      const hall = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.TACTICALCENTER);
      if (hall instanceof WarHallVo) hall.updateData(winners);
      this.model.notify(key);
    });
  }

  warHallReq = () => this.requestAlways('BUILD_WARHALL_REQ', {});
}
