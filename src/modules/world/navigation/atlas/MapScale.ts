import { assign } from '#engine/assign.ts';
import type { Part, Size } from '#engine/display/Part.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { getDotPosByMapPos } from '../../world/rules/tiles.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';

/** Between map positions and a picture of the whole diamond. */
export class MapScale {
  constructor(private readonly picture: Size) {}

  /** Where a map position lies in the picture. */
  placeOf({ x, y }: Point): Point {
    const { width, height } = this.picture;
    return { x: (x * width) / WorldConfig.DIAMOND_WIDTH, y: (y * height) / WorldConfig.DIAMOND_HEIGHT };
  }

  /** Moves a marker to a map position. */
  put<Marker extends Part>(marker: Marker, point: Point): Marker {
    assign<Part>(marker, this.placeOf(point));
    return marker;
  }

  /** The tile under a point of the picture; the nearest one for a point beside the diamond. */
  tileAt(x: number, y: number): Point {
    const { width, height } = this.picture;
    const { row, col } = getDotPosByMapPos(
      (x / width) * WorldConfig.DIAMOND_WIDTH,
      (y / height) * WorldConfig.DIAMOND_HEIGHT,
    );
    return { x: row, y: col };
  }
}
