import type { Point } from '#framework/kit/MathUtils.ts';
import { MathUtils } from '#framework/kit/MathUtils.ts';

const [unitWidth, unitHeight] = [260, 130];

type Edge = readonly [from: Point, to: Point];

/**
 * The diamond of tiles, for client and local server. A tile's `x` is its row and runs down to the left, its `y` down to the
 * right. Map positions are pixels from the upper left corner of the diamond's box.
 */
export class WorldGrid {
  readonly width: number;
  readonly height: number;
  /** Upper left, upper right, lower left, lower right. */
  readonly edges: readonly [Edge, Edge, Edge, Edge];

  constructor(
    /** Tiles along each side. */
    readonly side: number,
    /** Tiles along each side of a block. */
    readonly blockRange: number,
  ) {
    this.width = side * unitWidth;
    this.height = side * unitHeight;
    const { width, height } = this;
    const [top, bottom] = [
      { x: width / 2, y: 0 },
      { x: width / 2, y: height },
    ];
    const [left, right] = [
      { x: 0, y: height / 2 },
      { x: width, y: height / 2 },
    ];
    this.edges = [
      [top, left],
      [top, right],
      [left, bottom],
      [right, bottom],
    ];
  }

  isTile(x: number, y: number): boolean {
    return x === this.clamp(x) && y === this.clamp(y);
  }

  /** The middle of a tile; of the nearest one for a tile that does not exist. */
  mapPosOf(x: number, y: number): Point {
    const [row, col] = [this.clamp(x), this.clamp(y)];
    return { x: (this.width + (col - row) * unitWidth) / 2, y: ((row + col - 1) * unitHeight) / 2 };
  }

  /** The middle of an object that covers `size` times `size` tiles, from its start tile on towards smaller coordinates. */
  centreOf(x: number, y: number, size: number): Point {
    const [near, far] = [this.mapPosOf(x, y), this.mapPosOf(x - size + 1, y - size + 1)];
    return { x: (near.x + far.x) / 2, y: (near.y + far.y) / 2 };
  }

  /** Where the way from the middle of the world to a point outside it crosses the border. Nothing for a point inside. */
  borderTowards(x: number, y: number): [x: number, y: number] | undefined {
    const maths = MathUtils.getInstance();
    if (maths.pointInLingxingEx(this.width, this.height, x, y)) return undefined;
    // The diamond is where both distances from the middle, each as a share of its half axis, add up to 1.
    const [across, down] = [x - this.width / 2, y - this.height / 2];
    const beyond = (2 * Math.abs(across)) / this.width + (2 * Math.abs(down)) / this.height;
    return [this.width / 2 + across / beyond, this.height / 2 + down / beyond];
  }

  /** Always a tile that exists. */
  tileAt(mapX: number, mapY: number): { row: number; col: number } {
    const [x, y] = this.borderTowards(mapX, mapY) ?? [mapX, mapY];
    const [across, down] = [x - this.width / 2, 2 * y];
    return {
      row: this.clamp(1 + Math.floor((down - across) / unitWidth)),
      col: this.clamp(1 + Math.floor((down + across) / unitWidth)),
    };
  }

  /** Blocks are numbered from 1, row by row. The server tells of marches block by block. */
  blockOf(x: number, y: number): number {
    const perRow = Math.ceil(this.side / this.blockRange);
    return (Math.ceil(x / this.blockRange) - 1) * perRow + Math.ceil(y / this.blockRange);
  }

  private clamp(index: number): number {
    return Math.max(1, Math.min(this.side, index));
  }
}

export const dotKeyOf = (x: number, y: number): number => 1000 * x + y;

export const tileOfKey = (key: number): [x: number, y: number] => [Math.floor(key / 1000), key % 1000];

/** Keys of all tiles of an object, its start tile first. */
export const footprintKeys = (x: number, y: number, size: number): number[] =>
  Array.from({ length: size * size }, (_, at) => dotKeyOf(x - Math.floor(at / size), y - (at % size)));
