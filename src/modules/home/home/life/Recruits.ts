import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { TimerHandler } from '#framework/time/TimerHandler.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import type { Standing } from '../map/Standing.ts';
import type { Barracks } from './Formation.ts';

const looks = { INFANTRY: 'zcbubing', SOWAR: 'zcqibing', ARCHER: 'zcgongbing', SCHEMER: 'zcceshi' } as const;
/** The clips stand in the middle of a square of that size. */
const middle = 384;
const most = 5;
const interval = 1000;
/** Units a second. */
const speed = 70;
const fadeTime = 500;

/** New troops on their way from a barracks to the parade ground: a few stand for all. */
export class Recruits {
  private timer: TimerHandler | undefined;
  private due = 0;

  /** `arrived` is called when the last one is there. */
  constructor(
    private readonly name: Barracks,
    private readonly standing: Standing,
    private readonly arrived: () => void,
  ) {}

  /** Sends recruits out, unless others still leave the barracks. */
  send(count: number): void {
    if (this.due > 0 || count <= 0) return;
    this.due = Math.min(count, most);
    this.timer = App.TimerManager.doTimer(interval, this.due, this.next, this);
  }

  stop(): void {
    App.TimerManager.removeByHandler(this.timer);
    this.due = 0;
  }

  private next(): void {
    this.due--;
    const isLast = this.due === 0;
    const [start = [], corner = [], end = []] = cityPlan.walkers[this.name];
    const [[x = 0, y = 0], [x1 = 0, y1 = 0], [x2 = 0, y2 = 0]] = [start, corner, end];
    const soldier = assign(new Group(), { width: 0, height: 0, inLayout: false, x, y, scaleX: -1 });
    App.MCUtils?.addUIEffect(soldier, looks[this.name], -middle, -middle);
    this.standing.addWalker(soldier, y);
    Tween.get(soldier)
      .to({ x: x1, y: y1 }, Math.ceil(Math.hypot(x1 - x, y1 - y) / speed) * 1000)
      .to({ x: x2, y: y2, alpha: 0 }, fadeTime)
      .call(() => {
        this.standing.remove(soldier);
        if (isLast) this.arrived();
      });
  }
}
