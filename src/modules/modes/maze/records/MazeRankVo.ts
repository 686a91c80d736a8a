import { toNumbers } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { isWithin } from '#common/records/isWithin.ts';
import type { MazeConfig } from '../MazeConfig.ts';
import { mazeState } from './mazeState.ts';

/** A reward for a place in the ranking of the last period. */
export class MazeRankVo {
  readonly id;
  readonly startRank;
  readonly endRank;
  readonly desc;
  readonly rewards;

  constructor({ id, ranking, desc, reward }: (typeof MazeConfig.ranking)[number]) {
    const [startRank = 0, endRank = 0] = toNumbers(ranking);
    this.id = id;
    this.startRank = startRank;
    this.endRank = endRank;
    this.desc = desc;
    this.rewards = ItemConfig.getDropsData(reward, true, true);
  }

  isCanGet = (): boolean => isWithin(mazeState()?.lr ?? 0, this.startRank, this.endRank);

  /** A lord has one place: all rewards are taken with his. */
  isGet = (): boolean => !!mazeState()?.rob;
}
