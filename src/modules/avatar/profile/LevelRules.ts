import { ResourceConst } from '#framework/ids/ResourceConst.ts';

interface Standing {
  readonly lv: number;
  readonly exp: number;
  readonly vp: number;
}

/** Where his levels end. */
interface Ladders {
  readonly highest: number;
  /** Experience from a level to the next one. */
  stepFrom(level: number): number;
  /** VIP points of the highest VIP level. */
  readonly vipPoints: number;
}

/** How much more of a resource brings a lord anything: his levels end with the highest one. */
export function roomFor(resource: number, { lv, exp, vp }: Standing, ladders: Ladders): number {
  if (resource === ResourceConst.VIPEXP) return Math.max(0, ladders.vipPoints - vp);
  if (resource !== ResourceConst.EXP) return Number.POSITIVE_INFINITY;
  let room = -exp;
  for (let level = lv; level < ladders.highest; level++) room += ladders.stepFrom(level);
  return Math.max(0, room);
}
