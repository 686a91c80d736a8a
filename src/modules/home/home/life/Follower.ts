import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import type { Soldier } from './Soldier.ts';

/** Milliseconds between two steps, which is as often as soldiers take theirs. */
const interval = 40;

/** Keeps something over the head of a soldier who walks. */
export class Follower {
  soldier: Soldier | undefined;

  constructor(
    private readonly part: Part,
    private readonly moved?: (soldier: Soldier) => void,
  ) {}

  follow(soldier: Soldier): void {
    this.soldier = soldier;
    this.step();
    this.part.visible = true;
    App.TimerManager.doTimer(interval, 0, this.keepUp, this);
  }

  stop(): void {
    this.soldier = undefined;
    App.TimerManager.remove(this.keepUp, this);
  }

  private keepUp(): void {
    if (this.soldier?.isSeen) this.step();
  }

  private step(): void {
    const { part, soldier } = this;
    if (!soldier) return;
    part.standAt(soldier.x, soldier.y - Number(soldier.anchorY));
    this.moved?.(soldier);
  }
}
