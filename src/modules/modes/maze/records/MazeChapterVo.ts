import { type ChapterRow, MazeConfig } from '../MazeConfig.ts';
import { mazeState } from './mazeState.ts';

/** A chapter of the maze. Others are named beside it by the ids before and after its own. */
export class MazeChapterVo {
  readonly id;
  readonly name;
  readonly npcId;
  readonly icon;

  constructor({ id, name, npcid, icon }: ChapterRow) {
    this.id = id;
    this.name = name;
    this.npcId = npcid;
    this.icon = icon;
  }

  isBoss = (): boolean => MazeConfig.isBoss(this.id);
  isMax = (): boolean => MazeConfig.isMax(this.id);
  isPass = (): boolean => this.id <= (mazeState()?.pass ?? 0);
  isOpen = (): boolean => this.id <= (mazeState()?.pass ?? 0) + 1;
}
