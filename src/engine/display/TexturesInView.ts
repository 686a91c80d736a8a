import {
  type Batch,
  Batcher,
  type BatcherPipe,
  DefaultBatcher,
  extensions,
  GlBatchAdaptor,
  State,
  type WebGLRenderer,
} from '../pixi.ts';
import type { Size } from './Part.ts';

/** With fewer textures there is little to spare. */
const many = 8;
/** Frames after which a batch is taken for one that stays: a screen that opens is put together anew again and again. */
const lasting = 10;
/** Numbers of one corner in a batch; the first two are its place. */
const stride = 6;

type Elements = Batch['elements'];

/** What is known of a batch, by its elements: the library uses the batch itself again. */
interface Spread {
  frames: number;
  /** Left, top, right and bottom of all that is drawn with each texture, within the render group. */
  boxes: Float32Array | undefined;
}

const spreads = new WeakMap<Elements, Spread>();

const far = Number.POSITIVE_INFINITY;
const [nowhere, everywhere] = [
  [far, far, -far, -far],
  [-far, -far, far, far],
] as const;

function boxesOf({ elements, textures, batcher }: Batch): Float32Array {
  const boxes = new Float32Array(textures.count * 4);
  for (let at = 0; at < boxes.length; at += 4) boxes.set(nowhere, at);
  const corners = batcher.attributeBuffer.float32View;
  // By plain numbers: views into these arrays were almost half of the garbage of a city that is dragged.
  for (const { _attributeStart: start, _textureId: texture, attributeSize } of elements) {
    const box = texture * 4;
    for (let at = start; at < start + attributeSize * stride; at += stride) {
      const [x, y] = [Number(corners[at]), Number(corners[at + 1])];
      boxes[box] = Math.min(Number(boxes[box]), x);
      boxes[box + 1] = Math.min(Number(boxes[box + 1]), y);
      boxes[box + 2] = Math.max(Number(boxes[box + 2]), x);
      boxes[box + 3] = Math.max(Number(boxes[box + 3]), y);
    }
  }
  return boxes;
}

/**
 * Hands the graphics card only those textures of which something is in view. It holds 16 or 32 at once; the city has more than
 * forty, so that most would have to be handed over anew in every frame.
 */
export class TexturesInView extends GlBatchAdaptor {
  /** The size of the stage while that is drawn. */
  static view: Size | undefined;
  private readonly state = State.for2d();

  override execute(pipe: BatcherPipe, batch: Batch): void {
    const { globalUniforms, state, texture, geometry } = pipe.renderer as WebGLRenderer;
    const { a, b, c, d, tx, ty } = globalUniforms.globalUniformData.worldTransformMatrix;
    const boxes = b === 0 && c === 0 && a > 0 && d > 0 ? this.boxesOf(batch) : undefined;
    if (!boxes) {
      super.execute(pipe, batch);
      return;
    }
    const { width, height } = TexturesInView.view as Size;
    const [left, top, right, bottom] = [-tx / a, -ty / d, (width - tx) / a, (height - ty) / d];
    this.state.blendMode = batch.blendMode;
    state.set(this.state);
    const { textures, count } = batch.textures;
    for (let slot = 0; slot < count; slot++) {
      const at = slot * 4;
      const isBeside = Number(boxes[at]) > right || Number(boxes[at + 2]) < left;
      if (isBeside || Number(boxes[at + 1]) > bottom || Number(boxes[at + 3]) < top) continue;
      texture.bind(textures[slot] as Parameters<typeof texture.bind>[0], slot);
    }
    geometry.draw(batch.topology, batch.size, batch.start);
  }

  private boxesOf(batch: Batch): Float32Array | undefined {
    const { elements, textures } = batch;
    if (!TexturesInView.view || textures.count < many) return undefined;
    const known = spreads.get(elements);
    if (!known) spreads.set(elements, { frames: 0, boxes: undefined });
    else if (known.frames < lasting && ++known.frames === lasting) known.boxes = boxesOf(batch);
    return known?.boxes;
  }
}

/** To be called before the renderer is made. */
export function teachView(): void {
  extensions.remove(GlBatchAdaptor);
  extensions.add(TexturesInView);
  // What moves by itself may come into view at any time.
  DefaultBatcher.prototype.updateElement = function (element) {
    spreads.get(element._batch.elements)?.boxes?.set(everywhere, element._textureId * 4);
    Batcher.prototype.updateElement.call(this, element);
  };
}
