import {
  type Batch,
  type BatchableMeshElement,
  type Batcher,
  ExtensionType,
  type InstructionSet,
  type Renderer,
  type RenderPipe,
  Texture,
  ViewContainer,
} from '../pixi.ts';

/** Two triangles for each of the nine cells between four by four points. */
const corners = Uint32Array.from(
  [0, 1, 2, 4, 5, 6, 8, 9, 10].flatMap((at) => [at, at + 1, at + 4, at + 1, at + 5, at + 4]),
);

/** A frame in the form in which the drawing library takes it into a batch. */
class Mesh implements BatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly attributeSize = 16;
  readonly attributeOffset = 0;
  readonly indexSize = corners.length;
  readonly indexOffset = 0;
  readonly indices = corners;
  readonly positions = new Float32Array(32);
  readonly uvs = new Float32Array(32);
  texture = Texture.EMPTY;
  // The drawing library writes and reads these.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  constructor(private readonly frame: Frame) {}

  get transform() {
    return this.frame.groupTransform;
  }
  get color() {
    return this.frame.groupColorAlpha;
  }
  get blendMode() {
    return this.frame.groupBlendMode;
  }
  get roundPixels() {
    return this.frame._roundPixels;
  }

  /** Writes the lines between the cells: first those that go down, then those that go across. */
  place(across: readonly number[], down: readonly number[], to: Float32Array): void {
    for (let at = 0; at < 16; at++) {
      to[at * 2] = across[at & 3] as number;
      to[at * 2 + 1] = down[at >> 2] as number;
    }
  }
}

/**
 * A picture that keeps its corners when it is stretched. The drawing library has a class for this, which makes several buffers
 * for each: screens have dozens, and would open later for them.
 */
export class Frame extends ViewContainer {
  override readonly renderPipeId = 'frame';
  readonly batched = true;
  readonly mesh = new Mesh(this);
  texture = Texture.EMPTY;
  private sides = 0;
  private ends = 0;
  private wide = 0;
  private high = 0;
  private isPlaced = false;

  constructor() {
    super({});
  }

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

  /** Brings the mesh up to date. */
  place(): Mesh {
    const { mesh, texture, sides, ends, wide, high } = this;
    mesh.texture = texture;
    if (this.isPlaced) return mesh;
    this.isPlaced = true;
    // Corners that find no room are made smaller.
    const scale = Math.min(1, wide / (2 * sides || 1), high / (2 * ends || 1));
    const [side, end] = [sides * scale, ends * scale];
    mesh.place([0, side, wide - side, wide], [0, end, high - end, high], mesh.positions);
    const { width, height } = texture;
    const { x, y, width: inner, height: tall } = texture.trim ?? { x: 0, y: 0, width, height };
    const [left, right, top, bottom] = [x / width, (x + inner) / width, y / height, (y + tall) / height];
    const [u, v] = [sides / width, ends / height];
    mesh.place([left, left + u, right - u, right], [top, top + v, bottom - v, bottom], mesh.uvs);
    if (!texture.textureMatrix.isSimple) texture.textureMatrix.multiplyUvs(mesh.uvs);
    return mesh;
  }

  protected override updateBounds(): void {
    const bounds = this._bounds;
    bounds.minX = 0;
    bounds.maxX = this.wide;
    bounds.minY = 0;
    bounds.maxY = this.high;
  }
}

/** How the drawing library draws frames. */
export class FramePipe implements RenderPipe<Frame> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'frame' };
  private readonly renderer: Renderer;

  constructor(renderer: Renderer) {
    this.renderer = renderer;
  }

  addRenderable(frame: Frame, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.addToBatch(frame.place(), instructions);
  }

  /** Whether the scene has to be put together anew. */
  validateRenderable({ mesh, texture, globalDisplayStatus }: Frame): boolean {
    return globalDisplayStatus === 7 && !mesh._batcher?.checkAndUpdateTexture(mesh, texture);
  }

  updateRenderable(frame: Frame): void {
    frame.place();
    frame.mesh._batcher.updateElement(frame.mesh);
  }

  destroy(): void {}
}
