import type { Texture } from '../pixi.ts';
import { cornersOf, Mesh, Net } from './Net.ts';

const corners = cornersOf(3, 3);

/** Writes the lines between the cells: first those that go across, then those that go down. */
function write(across: readonly number[], down: readonly number[], to: Float32Array): void {
  for (let at = 0; at < 16; at++) {
    to[at * 2] = across[at & 3] as number;
    to[at * 2 + 1] = down[at >> 2] as number;
  }
}

/** A picture that keeps its corners when it is stretched. */
export class Frame extends Net {
  readonly mesh = new Mesh(this, corners, 16);
  private sides = 0;
  private ends = 0;
  private isPlaced = false;

  /** `sides` and `ends`: width of the corners, and their height. */
  show(texture: Texture, sides: number, ends: number): void {
    this.texture = texture;
    this.sides = sides;
    this.ends = ends;
    this.changed();
  }

  resize(width: number, height: number): void {
    if (width === this.wide && height === this.high) return;
    this.wide = width;
    this.high = height;
    this.changed();
  }

  private changed(): void {
    this.isPlaced = false;
    this.onViewUpdate();
  }

  place(): Mesh {
    const { mesh, texture, sides, ends, wide, high } = this;
    mesh.texture = texture;
    if (this.isPlaced) return mesh;
    this.isPlaced = true;
    // Corners that find no room are made smaller.
    const scale = Math.min(1, wide / (2 * sides || 1), high / (2 * ends || 1));
    const [side, end] = [sides * scale, ends * scale];
    write([0, side, wide - side, wide], [0, end, high - end, high], mesh.positions);
    const { width, height } = texture;
    const { x, y, width: inner, height: tall } = texture.trim ?? { x: 0, y: 0, width, height };
    const [left, right, top, bottom] = [x / width, (x + inner) / width, y / height, (y + tall) / height];
    const [u, v] = [sides / width, ends / height];
    write([left, left + u, right - u, right], [top, top + v, bottom - v, bottom], mesh.uvs);
    if (!texture.textureMatrix.isSimple) texture.textureMatrix.multiplyUvs(mesh.uvs);
    return mesh;
  }
}
