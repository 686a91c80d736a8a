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

/** Two triangles for each cell between the points of a net, which run row by row. */
export function cornersOf(columns: number, rows: number): Uint32Array {
  const wide = columns + 1;
  const cells = Array.from({ length: columns * rows }, (_, i) => Math.floor(i / columns) * wide + (i % columns));
  return Uint32Array.from(cells.flatMap((at) => [at, at + 1, at + wide, at + 1, at + wide + 1, at + wide]));
}

/** A net in the form in which the drawing library takes it into a batch. */
export class Mesh implements BatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly attributeSize: number;
  readonly attributeOffset = 0;
  readonly indexSize: number;
  readonly indexOffset = 0;
  readonly positions: Float32Array;
  readonly uvs: Float32Array;
  texture = Texture.EMPTY;
  // The drawing library writes and reads these.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  constructor(
    private readonly net: Net,
    readonly indices: Uint32Array,
    points: number,
  ) {
    this.attributeSize = points;
    this.indexSize = indices.length;
    this.positions = new Float32Array(points * 2);
    this.uvs = new Float32Array(points * 2);
  }

  get transform() {
    return this.net.groupTransform;
  }
  get color() {
    return this.net.groupColorAlpha;
  }
  get blendMode() {
    return this.net.groupBlendMode;
  }
  get roundPixels() {
    return this.net._roundPixels;
  }
}

/**
 * A picture on a net of points, over a box of its own. The drawing library has classes for this, which make several buffers
 * for each: screens have dozens, and would open later for them.
 */
export abstract class Net extends ViewContainer {
  override readonly renderPipeId = 'net';
  readonly batched = true;
  abstract readonly mesh: Mesh;
  texture = Texture.EMPTY;
  protected wide = 0;
  protected high = 0;

  constructor() {
    super({});
  }

  /** Brings the mesh up to date. */
  abstract place(): Mesh;

  protected override updateBounds(): void {
    const bounds = this._bounds;
    bounds.minX = 0;
    bounds.maxX = this.wide;
    bounds.minY = 0;
    bounds.maxY = this.high;
  }
}

/** How the drawing library draws nets. */
export class NetPipe implements RenderPipe<Net> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'net' };
  private readonly renderer: Renderer;

  constructor(renderer: Renderer) {
    this.renderer = renderer;
  }

  addRenderable(net: Net, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.addToBatch(net.place(), instructions);
  }

  /** Whether the scene has to be put together anew. */
  validateRenderable({ mesh, texture, globalDisplayStatus }: Net): boolean {
    return globalDisplayStatus === 7 && !mesh._batcher?.checkAndUpdateTexture(mesh, texture);
  }

  updateRenderable(net: Net): void {
    net.place();
    net.mesh._batcher.updateElement(net.mesh);
  }

  destroy(): void {}
}
