export interface Spot {
  readonly x: number;
  readonly y: number;
}

/** The place of a picture that is stretched from one spot to another. */
export const linkBetween = (from: Spot, to: Spot, thickness: number) => ({
  x: from.x,
  y: from.y,
  width: Math.hypot(to.x - from.x, to.y - from.y),
  height: thickness,
  anchorY: thickness / 2,
  rotation: (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI,
});
