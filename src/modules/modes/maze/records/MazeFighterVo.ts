import { toPairList } from '#common/cells/pairs.ts';
import { MazeConfig } from '../MazeConfig.ts';
import type { MazeHeroRecord } from '../messages.ts';
import { MazeSkillVo } from './MazeSkillVo.ts';

/** A hero who fights in the maze. He belongs to it, not to the lord. */
export class MazeFighterVo {
  readonly id;
  readonly name;
  /** 0 until he has joined. */
  lv = 0;
  /** Damage of one of his hits. */
  atk = 0;
  readonly skillList: readonly MazeSkillVo[];
  /** The level that was told last. */
  private myLv = -1;
  /** His level has changed, and the player has not been told yet. */
  isShowTips = false;

  constructor({ id, name, skill }: (typeof MazeConfig.hero)[number]) {
    this.id = id;
    this.name = name;
    this.skillList = toPairList(skill, true)
      .flatMap(({ k, v }) => {
        const row = MazeConfig.getSkillById(k);
        return row ? new MazeSkillVo(row, id, v) : [];
      })
      .sort((a, b) => a.openLv - b.openLv);
  }

  refreshItemDataByService({ lv = this.lv, atk = this.atk }: MazeHeroRecord): void {
    this.lv = lv;
    this.atk = atk;
    if (lv === this.myLv) return;
    this.isShowTips = this.myLv !== -1;
    this.myLv = lv;
  }
}
