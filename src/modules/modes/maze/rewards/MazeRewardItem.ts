import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MazeConst } from '../MazeConst.ts';
import type { MazeRankVo } from '../records/MazeRankVo.ts';
import { MazeStageVo } from '../records/MazeStageVo.ts';

const MazeRewardItemSkin = skin(
  { width: 564, height: 172 },
  rowPanel({}),
  label('tipsLabel', { at: [20, 8, 400, 30], look: 'b' }),
  commonList('rewardList', {
    at: [14, 38, 400, 130],
    row: CommIconRender,
    direction: ListDirection.horizontal,
    tileLayout: true,
    itemWidth: 88,
    itemHeight: 118,
    horizontalGap: 10,
    padding: 4,
    isNest: true,
  }),
  button('getBtn', { colour: 'jade', label: tr(3024), at: [432, 61, 120, 50] }),
  image('getImg', { at: [432, 56, 120, 60] }),
);

/** A reward for a chapter or for a place. */
export class MazeRewardItem extends rowOf(MazeRewardItemSkin)<MazeStageVo | MazeRankVo> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', this.claim, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const isStage = data instanceof MazeStageVo;
    const isReached = isStage ? data.isFinish() : data.isCanGet();
    const isWaiting = isReached && !data.isGet();
    if (isStage) this.tipsLabel.text = App.tr(6017, data.target);
    else {
      const { startRank, endRank } = data;
      this.tipsLabel.text = App.tr(6021, startRank === endRank ? startRank : `${startRank}-${endRank}`);
    }
    this.getBtn.visible = isWaiting;
    this.getBtn.dot = isStage;
    this.getImg.visible = !isWaiting;
    this.getImg.source = isReached ? 'v1_img_yilingqu_png' : 'v1_img_weidadao_png';
    this.rewardList.refreshList(data.rewards);
    this.rewardList.scrollToLeft();
  }

  private claim(): void {
    const { data } = this;
    const { MAZE_STAGE_REWARD_REQ, MAZE_RANK_REWARD_REQ } = MazeConst;
    const request = data instanceof MazeStageVo ? MAZE_STAGE_REWARD_REQ : MAZE_RANK_REWARD_REQ;
    App.ControllerManager.applyFunc(ControllerConst.Maze, request, data.id);
  }
}
