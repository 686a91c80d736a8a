import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import type { Strolls } from './Strolls.ts';

/** Four of each kind: every other pair rises to the right, the others sink to the left. */
const pairs = 4;
const interval = 20_000;
const kinds = [
  { name: 'ddh', time: [56, 76] },
  { name: 'bailu', time: [55, 65] },
] as const;
const beyond = 100;
/** How far a bird rises or sinks on its way, and between which heights it begins or ends on the left. */
const rise = 1300;
const heights = [400, 2300] as const;

/** A crane and a heron cross the sky, and after a while the next ones. */
export class Birds {
  private readonly birds: readonly (readonly MovieClipEx[])[];
  private next = 0;

  constructor(
    private readonly layer: Group,
    private readonly strolls: Strolls,
  ) {
    this.birds = Array.from({ length: pairs }, () =>
      kinds.map(() => layer.add(assign(new MovieClipEx(), { x: -beyond, interval: 100 }))),
    );
  }

  open(): void {
    if (App.TimerManager.isExists(this.launchNext, this)) return;
    this.launch();
    App.TimerManager.doTimer(interval, 0, this.launchNext, this);
  }

  close(): void {
    App.TimerManager.remove(this.launchNext, this);
  }

  /** Under a screen that covers the map all birds stay where they are. */
  private launchNext(): void {
    if (this.layer.isSeen) this.launch();
  }

  private launch(): void {
    const index = this.next;
    this.next = (index + 1) % pairs;
    for (const [kind, bird] of this.birds[index]?.entries() ?? [])
      this.fly(bird, kinds[kind] as (typeof kinds)[number], index % 2 === 0);
  }

  private fly(bird: MovieClipEx, { name, time }: (typeof kinds)[number], rises: boolean): void {
    const { limit } = App.MathUtils;
    const [width = 0] = cityPlan.size;
    const low = limit(...heights);
    const left = { x: -beyond, y: low };
    const right = { x: width + beyond, y: low - rise + limit(-100, 100) };
    const [from, to] = rises ? [left, right] : [right, left];
    assign(bird, from);
    const action = `${name}fei${rises ? 'shang' : 'xia'}`;
    bird.initMc('birds', () => bird.gotoAction(action, -1, undefined, undefined, true));
    this.strolls.send(bird, to, Math.floor(limit(time[0], time[1])) * 1000, () => bird.stop());
  }
}
