import { toPairList } from '#common/cells/pairs.ts';
import { commonList } from '#common/lists/nodes.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { seekPrey } from '../hunts/seekPrey.ts';
import { CampBattleConst } from './CampBattleConst.ts';
import { countsVanguards } from './CampBattleVo.ts';
import { CampConfig, type CampTaskRow } from './CampConfig.ts';
import type { CampBoss } from './messages.ts';

const record = () => modelOf(ControllerConst.CampBattle)?.actData;

/** A goal of those who have joined a camp. */
class CampTaskItem extends AwardRow<CampTaskRow> {
  protected override dataChanged(): void {
    const goal = this.data;
    const awardState = record()?.stateOf(goal) ?? AwardState.NO_SHOW;
    this.showAward({
      award: toPairList(goal.reward),
      awardState,
      isOff: awardState === AwardState.GO_TO && record()?.isOver,
      titleLb: goal.describe,
      way: { reached: record()?.progressOf(goal) ?? 0, goal: goal.num },
    });
  }

  protected act(): void {
    const { id, step } = this.data;
    if (record()?.stateOf(this.data) === AwardState.CAN_GET) {
      App.ControllerManager.applyFunc(ControllerConst.CampBattle, CampBattleConst.CAMP_TASK_REQ, id);
      return;
    }
    App.NewGuideManager?.showNewGuideByZJRebelGo(step, true);
    if (countsVanguards(this.data)) seekPrey(SearchCategory.threeCamp, CampConfig.npc);
    else toNearestGeneral();
  }
}

const isTarget = ({ x, y }: CampBoss): boolean =>
  !!modelOf(ControllerConst.World)
    ?.getTaskMsgList()
    .some(({ tx, ty, s }) => tx === x && ty === y && s !== TaskState.back);

/** A rally against one who is falling, or whom another army of the lord will fight first, would mostly come too late. */
function toNearestGeneral(): void {
  const isLate = (general: CampBoss) => record()?.isFalling(general) || isTarget(general);
  const way = (general: CampBoss) => WorldUtils.getMoveTime(general.x, general.y, []);
  const generals = sortedBy(record()?.getBoss() ?? [], way);
  const general = generals.find((each) => !isLate(each)) ?? generals[0];
  if (general) jumpToTile(general.x, general.y, ViewDotType.camp);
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
