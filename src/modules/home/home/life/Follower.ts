import { setRunning } from '#engine/animation/running.ts';
import type { Part } from '#engine/display/Part.ts';
import { beat } from '../beat.ts';
import type { Soldier } from './Soldier.ts';

/** Keeps something over the head of a soldier who walks. */
export class Follower {
  /** As often as soldiers take their steps. */
  readonly interval = beat;
  advancedTo = 0;
  restsUntil = 0;
  soldier: Soldier | undefined;

  constructor(
    private readonly part: Part,
    private readonly moved?: (soldier: Soldier) => void,
  ) {}

  follow(soldier: Soldier): void {
    this.soldier = soldier;
    this.step();
    this.part.visible = true;
    setRunning(this, true);
  }

  stop(): void {
    this.soldier = undefined;
    setRunning(this, false);
  }

  /** Called on each beat. */
  advance(): number {
    if (this.soldier?.isSeen) this.step();
    return 0;
  }

  private step(): void {
    const { part, soldier } = this;
    if (!soldier) return;
    part.standAt(soldier.x, soldier.y - Number(soldier.anchorY));
    this.moved?.(soldier);
  }
}
