import { Bounds, Sprite, Texture } from '../pixi.ts';

/**
 * A picture stretched over a box of its own, without touching the node's scale, which belongs to whoever moves the part.
 * One texture serves all sizes.
 */
export class Quad extends Sprite {
  private boxX = 0;
  private boxY = 0;
  private boxWidth = 0;
  private boxHeight = 0;
  private readonly drawn = new Bounds();

  constructor(texture: Texture = Texture.EMPTY) {
    super(texture);
  }

  /** Where the whole picture lies, cut-off edges included. */
  cover(x: number, y: number, width: number, height: number): void {
    this.boxX = x;
    this.boxY = y;
    this.boxWidth = width;
    this.boxHeight = height;
    this.onViewUpdate();
  }

  override get visualBounds() {
    const { orig, trim } = this.texture;
    const bounds = this.drawn;
    const [scaleX, scaleY] = [this.boxWidth / orig.width, this.boxHeight / orig.height];
    const part = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    bounds.minX = this.boxX + part.x * scaleX;
    bounds.maxX = bounds.minX + part.width * scaleX;
    bounds.minY = this.boxY + part.y * scaleY;
    bounds.maxY = bounds.minY + part.height * scaleY;
    return bounds;
  }

  protected override updateBounds(): void {
    const bounds = this._bounds;
    bounds.minX = this.boxX;
    bounds.maxX = this.boxX + this.boxWidth;
    bounds.minY = this.boxY;
    bounds.maxY = this.boxY + this.boxHeight;
  }
}
