import type { BuildActionType as Action } from '#modules/build/build/BuildActionType.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import type { BuildingRecord } from '#modules/build/build/messages.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfResearch } from './modelOfResearch.ts';

/** The academy: its ring also hurries the study that runs. */
export class TnolyBuildVo extends BuildVo {
  override refreshDatasByService(record: Partial<BuildingRecord> = {}): void {
    super.refreshDatasByService(record);
  }

  override getBuildActionBtns(): Action[] | undefined {
    const actions = super.getBuildActionBtns()?.filter((action) => action !== BuildActionType.REFORM);
    const hurries = this.isCreated && !this.isLock && modelOfResearch()?.isResearching();
    return hurries ? [...(actions ?? []), BuildActionType.TNOLYSPEED] : actions;
  }
}
