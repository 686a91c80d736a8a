import { setRunning } from '#engine/animation/running.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { beat } from '../beat.ts';

interface Stroll {
  readonly from: Point;
  readonly to: Point;
  readonly time: number;
  passed: number;
  readonly arrived: () => void;
}

/** Moves all who are on their way somewhere over the map. While the map is closed or covered they stand still. */
export class Strolls {
  readonly interval = beat;
  advancedTo = 0;
  restsUntil = 0;
  private readonly strolls = new Map<Part, Stroll>();

  constructor(private readonly map: Group) {}

  open(): void {
    setRunning(this, true);
  }

  close(): void {
    setRunning(this, false);
  }

  /** Sends a part from where it is to a point, in so many milliseconds. Then `arrived` may send it on. */
  send(part: Part, to: Point, time: number, arrived: () => void): void {
    this.strolls.set(part, { from: { x: part.x, y: part.y }, to, time, passed: 0, arrived });
  }

  /** Called on each beat. */
  advance(elapsed: number): number {
    if (this.map.isSeen) this.step(elapsed);
    return 0;
  }

  private step(elapsed: number): void {
    const ended: [Part, Stroll][] = [];
    this.strolls.forEach((stroll, part) => {
      stroll.passed += elapsed;
      const { from, to, time, passed } = stroll;
      const share = Math.min(1, passed / time);
      part.standAt(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
      if (share < 1) return;
      ended.push([part, stroll]);
    });
    // Who is sent on takes his next steps later: after a long pause he would arrive again and again for ever.
    for (const [part, { arrived }] of ended) {
      this.strolls.delete(part);
      arrived();
    }
  }
}
