import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';

/** Where a piece begins, and in which direction it is drawn. */
type Origin = readonly [at: number, scale: 1 | -1];

/** The piece itself, and its reflections in the edges at which it lies. */
const reflected = (at: number, length: number, whole: number): Origin[] => [
  [at, 1],
  ...(at === 0 ? ([[0, -1]] as const) : []),
  ...(at + length === whole ? ([[2 * whole - at, -1]] as const) : []),
];

const piece = (source: string, [x, scaleX]: Origin, [y, scaleY]: Origin): Image =>
  assign(new Image(source), { inLayout: false, x, y, scaleX, scaleY });

/** The ground of the city. Beyond its edges, past which the map may be pulled, lies its reflection. */
export class Ground {
  /** False until its reflection was needed. It stays: hiding it would have the whole map put together anew. */
  isEndless = false;

  constructor(private readonly layer: Group) {
    for (const { picture, at } of cityPlan.ground) layer.add(piece(picture, [at[0] ?? 0, 1], [at[1] ?? 0, 1]));
  }

  extend(): void {
    if (!this.isEndless) this.layer.add(reflections());
    this.isEndless = true;
  }
}

function reflections(): Group {
  const beyond = assign(new Group(), { width: 0, height: 0, inLayout: false });
  const [width = 0, height = 0] = cityPlan.size;
  for (const { picture, at } of cityPlan.ground) {
    const size = new Image(picture).measure();
    for (const column of reflected(at[0] ?? 0, size.width, width))
      for (const row of reflected(at[1] ?? 0, size.height, height))
        if (column[1] < 0 || row[1] < 0) beyond.add(piece(picture, column, row));
  }
  return beyond;
}
