import { Countdown } from '#common/time/Countdown.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { SkillRow } from '../MazeConfig.ts';
import { mazeState } from './mazeState.ts';

/** A skill of the lord, or of one of his heroes. */
export class MazeSkillVo {
  readonly id;
  readonly name;
  readonly icon;
  readonly desc;
  /** Seconds. */
  readonly maxCd;
  /** Level that opens it: the lord's, or the hero's. */
  readonly openLv;
  private effect = new Countdown(0);
  private rest = new Countdown(0);

  constructor(
    { id, name, icon, desc, timecd, unlock }: SkillRow,
    readonly heroId?: number,
    openLv = unlock,
  ) {
    this.id = id;
    this.name = name;
    this.icon = icon;
    this.desc = desc;
    this.maxCd = timecd;
    this.openLv = openLv;
  }

  /** Milliseconds for which it still works, and those that it rests afterwards. */
  refreshItemDataByService({ k, v }: Reward): void {
    this.effect = new Countdown(k / 1000);
    this.rest = new Countdown((k + v) / 1000);
  }

  getContinuedLeft = (): number => this.effect.left;
  getCdLeft = (): number => Math.min(this.maxCd, this.rest.left);

  isOpen(): boolean {
    const level = this.heroId === undefined ? mazeState()?.lv : mazeState()?.getHeroById(this.heroId)?.lv;
    return (level ?? 0) >= this.openLv;
  }
}
