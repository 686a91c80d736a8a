import type { MotionPart } from '../resource/config.ts';

/** Where a part of an animation stands at a moment, and how it looks there. */
export interface Pose {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  /** Radians, clockwise. */
  turn: number;
  alpha: number;
}

/** Numbers of a key: time, x, y, scale x, scale y, turn, alpha. */
const keySize = 7;

const even = (share: number): number => share;
const eases = {
  out: (share: number) => share * (2 - share),
  in: (share: number) => share * share,
  both: (share: number) => share * share * (3 - 2 * share),
};

/** The way of one part through an animation, in a form that is quick to follow. */
export class Track {
  readonly picture: string | undefined;
  readonly slot: string | undefined;
  /** Blue, green, red: the order in which the drawing library mixes them. */
  readonly tint: number;
  readonly add: boolean;
  private readonly keys: Float64Array;
  private readonly start: number;
  private readonly end: number;
  private readonly ease: (share: number) => number;
  private readonly cells: readonly number[];
  private readonly rate: number;
  /** The piece stands still while it is there; only its cell may change. */
  readonly isStill: boolean;

  constructor({ picture, slot, tint = '#ffffff', add = false, ease, cells = [0], rate = 0, keys }: MotionPart) {
    this.picture = picture;
    this.slot = slot;
    const [, red = '', green = '', blue = ''] = /^#(..)(..)(..)$/.exec(tint) ?? [];
    this.tint = Number.parseInt(blue + green + red, 16);
    this.add = add;
    this.keys = Float64Array.from(
      keys.flatMap(([time, x, y, scaleX, scaleY, turn, alpha]) => {
        return [time, x, y, scaleX, scaleY, (turn * Math.PI) / 180, alpha];
      }),
    );
    this.start = keys[0]?.[0] ?? 0;
    this.end = keys.at(-1)?.[0] ?? 0;
    this.ease = ease ? eases[ease] : even;
    this.cells = cells;
    this.rate = rate / 1000;
    this.isStill = this.keys.every((value, at) => at % keySize === 0 || value === this.keys[at % keySize]);
  }

  /** Up to then the part looks as it does at this moment. */
  restsUntil(time: number): number {
    if (time < this.start) return this.start;
    if (time > this.end) return Number.POSITIVE_INFINITY;
    if (!this.isStill) return time;
    if (this.cells.length === 1) return this.end;
    const step = Math.floor((time - this.start) * this.rate);
    return Math.min(this.end, this.start + (step + 1) / this.rate);
  }

  /** Whether it is there at this moment. */
  covers(time: number): boolean {
    return time >= this.start && time <= this.end;
  }

  /** Tells where the part stands. False while it is not there. Called for every part in every frame. */
  read(time: number, pose: Pose): boolean {
    if (!this.covers(time)) return false;
    const { keys } = this;
    const last = keys.length - keySize;
    let next = keySize;
    while (next < last && (keys[next] as number) <= time) next += keySize;
    if (next > last) next = last;
    const at = next < keySize ? 0 : next - keySize;
    const length = (keys[next] as number) - (keys[at] as number);
    const share = length > 0 ? this.ease((time - (keys[at] as number)) / length) : 1;
    pose.x = between(keys, at + 1, next + 1, share);
    pose.y = between(keys, at + 2, next + 2, share);
    pose.scaleX = between(keys, at + 3, next + 3, share);
    pose.scaleY = between(keys, at + 4, next + 4, share);
    pose.turn = between(keys, at + 5, next + 5, share);
    pose.alpha = between(keys, at + 6, next + 6, share);
    return true;
  }

  /** Number of the picture's cell that is shown. At the very end it is still the last one. */
  cellAt(time: number): number {
    const { cells } = this;
    if (cells.length === 1) return cells[0] as number;
    const passed = (time - this.start) * this.rate;
    const step = time < this.end ? Math.floor(passed) : Math.max(0, Math.ceil(passed) - 1);
    return cells[step % cells.length] as number;
  }
}

function between(keys: Float64Array, at: number, next: number, share: number): number {
  const value = keys[at] as number;
  return value + ((keys[next] as number) - value) * share;
}
