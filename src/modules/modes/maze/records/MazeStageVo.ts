import { toPairList } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { MazeConfig } from '../MazeConfig.ts';
import { mazeState } from './mazeState.ts';

/** A reward for having passed a chapter, once for each period. */
export class MazeStageVo {
  readonly id;
  readonly target;
  readonly desc;
  readonly rewards;

  constructor({ id, target, desc, reward }: (typeof MazeConfig.stage)[number]) {
    this.id = id;
    this.target = target;
    this.desc = desc;
    this.rewards = ItemConfig.getDropsData2(toPairList(reward), true, true);
  }

  isFinish = (): boolean => this.target <= (mazeState()?.pass ?? 0);
  isGet = (): boolean => mazeState()?.cob?.includes(this.id) ?? false;
}
