import { assign } from '#engine/assign.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';

type Piece = (typeof cityPlan.ground)[number];
export type End = keyof typeof cityPlan.beyond;

const [width = 0, height = 0] = cityPlan.size;
/** How far its colour goes on above the sky, and below the land: farther than the highest window pulls the map. */
const farthest = 3000;

const put = ({ picture, at: [x = 0, y = 0] }: Piece, scaleX: 1 | -1 = 1): Image =>
  assign(new Image(picture), { inLayout: false, x, y, scaleX });

/** What is seen past the left and the right edge: the reflections of the pieces that lie there. */
function besides(pieces: readonly Piece[]): Image[] {
  return pieces.flatMap(({ picture, at: [x = 0, y = 0] }) => {
    const isLast = x + new Image(picture).measure().width === width;
    return [...(x === 0 ? [0] : []), ...(isLast ? [2 * width - x] : [])].map((at) => put({ picture, at: [at, y] }, -1));
  });
}

/** The ground of the city. What lies beyond its edges, past which the map may be pulled, comes when it is first seen. */
export class Ground {
  /** It stays: hiding it would have the whole map put together anew. */
  private readonly shown = new Set<End | 'sides'>();

  constructor(private readonly layer: Group) {
    for (const piece of cityPlan.ground) layer.add(put(piece));
  }

  /** Above the map the sky goes on, below it the land, and at its sides lies its reflection. */
  extend(end: End | 'sides'): void {
    if (this.shown.has(end)) return;
    this.shown.add(end);
    const beyond = this.layer.add(assign(new Group(), { width: 0, height: 0, inLayout: false }));
    const { colour, ground } = end === 'sides' ? { ground: cityPlan.ground } : cityPlan.beyond[end];
    if (colour) {
      const place = { x: -width, y: end === 'north' ? -farthest : height, width: 3 * width, height: farthest };
      beyond.add(assign(new Fill(colour), { inLayout: false, ...place }));
      for (const piece of ground) beyond.add(put(piece));
    }
    for (const image of besides(ground)) beyond.add(image);
  }
}
