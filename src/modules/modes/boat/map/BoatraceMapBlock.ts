import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';

/** Width and height of the pieces from which the three strips of the river are laid. */
const mapWH = { SET_405_420: [405, 420], SET_405_622: [405, 622], SET_405_458: [405, 458] } as const;
export type TileSet = keyof typeof mapWH;

const [columns, rows] = [4, 3];

export const blockSize = (set: TileSet): readonly [width: number, height: number] => {
  const [width, height] = mapWH[set];
  return [width * columns, height * rows];
};

/** A third of the river, in four columns and three rows. */
export class BoatraceMapBlock extends Group {
  private readonly tiles: readonly Image[];

  constructor(set: TileSet) {
    super();
    const [width, height] = mapWH[set];
    const places = Array.from({ length: columns * rows }, (_, at) => [Math.floor(at / rows), at % rows] as const);
    this.tiles = places.map(([column, row]) =>
      this.add(assign(new Image(), { x: column * width, y: row * height, width, height })),
    );
  }

  /** Pictures load as they come into view. */
  setMapName(map: number): void {
    for (const [at, tile] of this.tiles.entries()) tile.source = `${map}_${at % rows}_${Math.floor(at / rows)}_jpg`;
  }
}
