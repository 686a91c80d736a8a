import { App } from '#framework/App.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { getInitValue } from '#modules/avatar/profile/config/tables.ts';
import type { Strolls } from './Strolls.ts';

type Route = readonly (readonly number[])[];

/** The box that takes his taps, and where in it he stands. */
const looks = {
  onesoldier: { box: [45, 65], anchorX: 22.5, anchorY: 49 },
  sixsoldier: { box: [112, 90], anchorX: 56, anchorY: 60 },
} as const;

/** How a patrol looks that walks `across` to the side and `down`: seen from the front or from behind, drawn or mirrored. */
export function facing(across: number, down: number): { readonly label: 'left' | 'right'; readonly scaleX: 1 | -1 } {
  const { getAngle, getAngleIn360, getRadian2 } = App.MathUtils;
  const angle = getAngleIn360(getAngle(getRadian2(0, 0, across, down)));
  if (angle > 0 && angle < 180) return { label: 'left', scaleX: angle >= 90 ? -1 : 1 };
  return { label: 'right', scaleX: angle > 180 && angle < 270 ? 1 : -1 };
}

/** One soldier or a squad of six, who walk a route back and forth. */
export class Soldier extends MovieClipEx {
  override interval = 100;
  private readonly speed = Number.parseInt(getInitValue('soldierSpeed'), 10) || 40;
  private at = 0;
  private step: 1 | -1 = 1;

  constructor(
    private readonly look: keyof typeof looks,
    readonly route: Route,
    private readonly strolls: Strolls,
  ) {
    super();
    const { anchorX, anchorY } = looks[look];
    const [[x = 0, y = 0] = []] = route;
    this.anchorX = anchorX;
    this.anchorY = anchorY;
    this.x = x;
    this.y = y;
    this.initMc(look, this.walk, this);
  }

  /** A touch anywhere in a soldier's box counts: he is small, and walks away from the finger. */
  override contains(x: number, y: number): boolean {
    const [width, height] = looks[this.look].box;
    return x >= 0 && y >= 0 && x < width && y < height;
  }

  private walk(): void {
    if (!this.route[this.at + this.step]) this.step = this.step === 1 ? -1 : 1;
    this.at += this.step;
    const [x = 0, y = 0] = this.route[this.at] ?? [];
    const [across, down] = [x - this.x, y - this.y];
    const { label, scaleX } = facing(across, down);
    this.gotoAction(label);
    this.scaleX = scaleX;
    const time = Math.ceil(Math.hypot(across, down) / this.speed) * 1000;
    this.strolls.send(this, { x, y }, time, () => this.walk());
  }
}
