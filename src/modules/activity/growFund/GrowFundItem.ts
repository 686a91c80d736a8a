import { showBuilding } from '#common/jumps/inCity.ts';
import { FundRow } from '#common/rewards/rows/FundRow.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GrowFundConst } from './GrowFundConst.ts';
import type { FundTarget } from './GrowFundModel.ts';
import { LevelKind } from './messages.ts';

/** Room above the Palace to which the city scrolls. */
const headRoom = 220;

function goToPalace(): void {
  const palace = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.PALACE);
  if (palace) showBuilding(palace, { clamps: false, top: headRoom });
}

/** A level that pays. */
export class GrowFundItem extends FundRow<FundTarget> {
  protected override dataChanged(): void {
    const { kind, need, level, items: award, state } = this.data;
    const share = {
      titleLb: App.tr(kind === LevelKind.lord ? 7709 : 7710, need),
      way: { reached: level, goal: need },
      award,
      awardState: state === AwardState.CANNOT_GET ? AwardState.GO_TO : state,
    };
    this.showShare(share, !!modelOf(ControllerConst.GrowFund)?.actData?.buy);
  }

  protected act(): void {
    const { taskId, kind, state } = this.data;
    if (state === AwardState.CAN_GET) {
      App.ControllerManager.applyFunc(ControllerConst.GrowFund, GrowFundConst.GROWTH_FUND_GETAWARD_REQ, taskId);
      return;
    }
    App.ViewManager.close(ViewConst.WelfareMain);
    if (kind === LevelKind.palace) goToPalace();
    else App.ViewManager.open(ViewConst.MissionMain);
  }
}
