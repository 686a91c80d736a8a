import type { Group } from '#engine/display/Group.ts';
import type { Size } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { FightHero } from '../actor/FightHero.ts';
import { FightConfig } from '../FightConfig.ts';
import { groundInSight } from './WideGround.ts';

/** The middle of the field, which lies in the middle of the screen when a battle starts. */
export const middle = { x: 320, y: 600 };

/** How small and how large the field may be shown, so that all who fight are in sight. */
const [least, most] = [0.92, 1.6];
/** Height of what stands above the field, the notch included, and below it. */
export const [head, foot] = [150, 216];
/** What a unit needs round the point on which it stands: for its figure, its bar and some of its soldiers. */
const need = { aside: 50, up: 108, down: 60 };
/** Milliseconds of battle time in which the camera makes most of its way. */
const easeTime = 230;

/** The point in the middle, and how large the field is shown. */
interface Look extends Point {
  readonly scale: number;
}

const between = (from: Look, to: Look, share: number): Look => ({
  x: from.x + share * (to.x - from.x),
  y: from.y + share * (to.y - from.y),
  scale: from.scale + share * (to.scale - from.scale),
});
const areAlike = (one: Look, other: Look) =>
  Math.abs(one.x - other.x) < 0.1 && Math.abs(one.y - other.y) < 0.1 && Math.abs(one.scale - other.scale) < 0.0005;
const within = (value: number, low: number, high: number) => Math.max(low, Math.min(high, value));

/** The parts of the scene's layout that the camera needs. */
export interface Sight {
  /** The window on the field. */
  readonly fieldGrp: Group;
  /** Grows as the battle begins. */
  readonly scaleGroup: Group;
  readonly viewGroup: Group;
}

/** Shows all who live between heads and buttons, as large as the window allows, and follows them. */
export class Camera {
  /** The look follows its guide as that follows the armies: so it neither starts nor stops with a jerk. */
  private guide: Look = { ...middle, scale: 1 };
  private look = this.guide;

  constructor(private readonly parts: Sight) {
    this.show();
  }

  follow(units: readonly FightHero[], elapsed: number): void {
    const goal = this.lookAt(units.filter(({ alive }) => alive));
    if (!goal) return;
    const share = 1 - Math.exp(-elapsed / easeTime);
    this.guide = areAlike(this.guide, goal) ? goal : between(this.guide, goal, share);
    this.look = areAlike(this.look, this.guide) ? this.guide : between(this.look, this.guide, share);
    this.show();
  }

  /** Of the window on the field. */
  private get size(): Size {
    const { fieldGrp } = this.parts;
    return { width: App.StageUtils.getWidth(), height: fieldGrp.height };
  }

  private lookAt(units: readonly FightHero[]): Look | undefined {
    if (units.length === 0) return undefined;
    let [left, right, top, bottom] = [Infinity, -Infinity, Infinity, -Infinity];
    for (const { x, y, mc } of units) {
      left = Math.min(left, x - need.aside * mc.scale);
      right = Math.max(right, x + need.aside * mc.scale);
      top = Math.min(top, y - need.up * mc.scale);
      bottom = Math.max(bottom, y + need.down);
    }
    const { width, height } = this.size;
    const room = { width: width / FightConfig.endScale, height: (height - head - foot) / FightConfig.endScale };
    const scale = within(Math.min(room.width / (right - left), room.height / (bottom - top)), least, most);
    const up = (foot - head) / 2 / FightConfig.endScale;
    return { x: (left + right) / 2, y: (top + bottom) / 2 + up / scale, scale };
  }

  /** Also when the window has another size. */
  show(): void {
    const { scaleGroup, viewGroup } = this.parts;
    const { look, size } = this;
    const land = groundInSight();
    const [width, height] = [size.width / scaleGroup.scale, size.height / scaleGroup.scale];
    const scale = Math.max(look.scale, width / land.width, height / land.height);
    const [aside, up] = [width / scale / 2, height / scale / 2];
    const x = within(look.x, land.x + aside, land.x + land.width - aside);
    const y = within(look.y, land.y + up, land.y + land.height - up);
    viewGroup.standAt(-x * scale, -y * scale);
    viewGroup.scale = scale;
  }
}
