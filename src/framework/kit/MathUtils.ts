import { BaseClass } from './BaseClass.ts';

export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Rect extends Point {
  readonly width: number;
  readonly height: number;
}

export type Pair = [x: number, y: number];

/** Numbers and geometry of the screen, where y grows downwards and angles from +x towards +y. */
export class MathUtils extends BaseClass {
  /** A random number, with a fraction. */
  limit = (low: number, high: number): number => low + Math.random() * (high - low);

  /** A random whole number, both bounds included. */
  randomNum = (low: number, high: number): number => Math.floor(low + Math.random() * (high - low + 1));

  /** Nothing from an empty list. */
  randomArray = <Item>(list: readonly Item[]): Item | undefined => list[Math.floor(Math.random() * list.length)];

  getDistance = (x1: number, y1: number, x2: number, y2: number): number => Math.hypot(x2 - x1, y2 - y1);

  /** The direction from the first point to the second. */
  getRadian2 = (x1: number, y1: number, x2: number, y2: number): number => Math.atan2(y2 - y1, x2 - x1);

  getAngle = (radians: number): number => (radians * 180) / Math.PI;

  getAngleIn360 = (degrees: number): number => ((degrees % 360) + 360) % 360;

  getRadianPos = (x: number, y: number, radians: number, distance: number): Pair => [
    x + Math.cos(radians) * distance,
    y + Math.sin(radians) * distance,
  ];

  getAngelPos = (x: number, y: number, degrees: number, distance: number): Pair =>
    this.getRadianPos(x, y, (degrees * Math.PI) / 180, distance);

  rectIntersectsRect = (a: Rect, b: Rect): boolean =>
    a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

  rectContainsPoint = (rect: Rect, { x, y }: Point): boolean =>
    x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;

  /** Whether the point lies in the diamond that touches the middles of the rectangle's sides. */
  pointInLingxingEx = (width: number, height: number, x: number, y: number): boolean =>
    Math.abs(2 * x - width) / width + Math.abs(2 * y - height) / height <= 1;

  /** Where the segments ab and cd cross; parallel ones do not. */
  getSegmentsIntr(a: Point, b: Point, c: Point, d: Point): Pair | undefined {
    const [abX, abY, cdX, cdY] = [b.x - a.x, b.y - a.y, d.x - c.x, d.y - c.y];
    const turn = abX * cdY - abY * cdX;
    if (turn === 0) return undefined;
    const onAb = ((c.x - a.x) * cdY - (c.y - a.y) * cdX) / turn;
    const onCd = ((c.x - a.x) * abY - (c.y - a.y) * abX) / turn;
    if (onAb < 0 || onAb > 1 || onCd < 0 || onCd > 1) return undefined;
    return [a.x + onAb * abX, a.y + onAb * abY];
  }

  /**
   * The way from a tile of an object on the world map to its first one. The object covers `size` times `size` tiles,
   * which the game server numbers row by row, away from the first and towards smaller coordinates.
   */
  getPiToXY = (part: number, size: number): Point => ({ x: Math.floor(part / size), y: part % size });
}
