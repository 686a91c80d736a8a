import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { MazeConst } from '../MazeConst.ts';
import type { MazeRankVo } from '../records/MazeRankVo.ts';
import { MazeStageVo } from '../records/MazeStageVo.ts';

/** A reward for a chapter or for a place. */
export class MazeRewardItem extends AwardRow<MazeStageVo | MazeRankVo> {
  protected override dataChanged(): void {
    const { data } = this;
    const award = data.rewards.map(({ item: { id: k, c: v } }) => ({ k, v }));
    if (data instanceof MazeStageVo) {
      const way = { reached: modelOf(ControllerConst.Maze)?.pass ?? 0, goal: data.target };
      const awardState = claimState(data.isFinish() && data.isGet(), data.isFinish());
      this.showAward({ titleLb: App.tr(6017, data.target), way, award, awardState });
    } else {
      const awardState = data.isCanGet() ? claimState(data.isGet(), true) : AwardState.NO_SHOW;
      this.showAward({ places: { rank1: data.startRank, rank2: data.endRank }, award, awardState });
    }
  }

  protected act(): void {
    const { data } = this;
    const { MAZE_STAGE_REWARD_REQ, MAZE_RANK_REWARD_REQ } = MazeConst;
    const request = data instanceof MazeStageVo ? MAZE_STAGE_REWARD_REQ : MAZE_RANK_REWARD_REQ;
    App.ControllerManager.applyFunc(ControllerConst.Maze, request, data.id);
  }
}
