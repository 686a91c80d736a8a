import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import type { Spot } from '../messages.ts';
import type { BoatraceBoat } from './BoatraceBoat.ts';

const OwnNameSkin = skin(
  { height: 36 },
  frame('ui/plate'),
  label('nameLb', { left: 16, right: 16, top: 0, bottom: 2, look: 'c night s b gilt' }),
);

/** From the middle of a boat to that of its name. */
const above = -105;

/** Lies above all boats, so that the lord finds his own in a crowd. */
export class OwnName extends withSkin(Component, OwnNameSkin) {
  constructor() {
    super();
    this.touchEnabled = false;
    this.anchorX = '50%';
    this.anchorY = '50%';
    this.visible = false;
  }

  follow(boat: BoatraceBoat | undefined): void {
    this.visible = !!boat;
    if (!boat) return;
    this.make();
    this.nameLb.text = boat.labName.text;
    this.x = boat.middle.x;
    this.y = boat.middle.y + above;
  }
}

/** What names are arranged by. */
interface Named {
  readonly middle: Spot;
  readonly nameWidth: number;
  readonly labName: { visible: boolean };
  moveName(by: number): void;
}

/** Half of what a hull takes, and the height of a name. */
const hull = { across: 34, along: 88 } as const;
const lineHeight = 30;

const liesOverHull = (boat: Named, other: Named): boolean =>
  Math.abs(boat.middle.x - other.middle.x) < boat.nameWidth / 2 + hull.across &&
  Math.abs(boat.middle.y + above - other.middle.y) < hull.along;

const liesOverName = (boat: Named, other: Named): boolean =>
  Math.abs(boat.middle.x - other.middle.x) < (boat.nameWidth + other.nameWidth) / 2 &&
  Math.abs(boat.middle.y - other.middle.y) < lineHeight;

/** Names end at the edges of the view. One that would lie over another boat, or over its name, is left out. */
export function arrangeNames(boats: readonly Named[], own: Named | undefined, from: number, to: number): void {
  const named = own ? [own] : [];
  for (const boat of boats) {
    const isFree =
      boat !== own &&
      !boats.some((other) => other !== boat && liesOverHull(boat, other)) &&
      !named.some((other) => liesOverName(boat, other));
    boat.labName.visible = isFree;
    if (!isFree) continue;
    named.push(boat);
    const [{ x }, half] = [boat.middle, boat.nameWidth / 2];
    boat.moveName(Math.max(from + half, Math.min(x, to - half)) - x);
  }
}
