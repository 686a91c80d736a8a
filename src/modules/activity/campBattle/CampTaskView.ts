import { toPairList } from '#common/cells/pairs.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { commonList } from '#common/lists/nodes.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CampBattleConst } from './CampBattleConst.ts';
import type { CampTaskRow } from './CampConfig.ts';

const record = () => modelOf(ControllerConst.CampBattle)?.actData;

/** A goal of those who have joined a camp. */
class CampTaskItem extends AwardRow<CampTaskRow> {
  protected override dataChanged(): void {
    const goal = this.data;
    this.showAward({
      award: toPairList(goal.reward),
      awardState: record()?.stateOf(goal) ?? AwardState.NO_SHOW,
      titleLb: goal.describe,
      way: { reached: record()?.progressOf(goal) ?? 0, goal: goal.num },
    });
  }

  protected act(): void {
    const { id, step, linked } = this.data;
    if (record()?.stateOf(this.data) === AwardState.CAN_GET) {
      App.ControllerManager.applyFunc(ControllerConst.CampBattle, CampBattleConst.CAMP_TASK_REQ, id);
      return;
    }
    App.NewGuideManager?.showNewGuideByZJRebelGo(step, true);
    ShowUtils.jumpToDlg(linked);
  }
}

const CampTaskSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [42, 476, 556, 28], look: 'c s muted', text: tr(1451) }),
  commonList('listGrp', { row: CampTaskItem, gap: 8, isNest: true, ...between(510, 0) }),
);

export class CampTaskView extends viewOf(CampTaskSkin) {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.listGrp.refreshList(record()?.stageReward ?? []);
  }
}
