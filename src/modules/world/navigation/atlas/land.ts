import type { Part } from '#engine/display/Part.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { MapScale } from './MapScale.ts';

/** The picture of the whole land, and where the diamond of the map lies in it. */
export const land = { width: 1920, height: 1138, diamond: { x: 80, y: 129, width: 1760, height: 880 } } as const;

const scale = new MapScale(land.diamond);

/** Where a map position lies in that picture. */
export function placeOnLand(point: Point): Point {
  const { x, y } = scale.placeOf(point);
  return { x: x + land.diamond.x, y: y + land.diamond.y };
}

/** The tile under a point of that picture. */
export const tileOnLand = ({ x, y }: Point): Point => scale.tileAt(x - land.diamond.x, y - land.diamond.y);

/** How towns and marks look on maps of the land: the middle of a dot, or the tip of a pin, stands on the place. */
export const marks: Readonly<Record<CityKind, Partial<Part> & { readonly source: string }>> = {
  [CityKind.di]: { source: 'march/town-capital' },
  [CityKind.ming]: { source: 'march/town-great' },
  [CityKind.jun]: { source: 'march/town-commandery' },
  [CityKind.xian]: { source: 'march/town-county' },
  [CityKind.player]: { source: 'march/pin-own' },
  [CityKind.alliance]: { source: 'march/pin-ally' },
};
