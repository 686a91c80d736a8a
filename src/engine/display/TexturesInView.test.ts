import { beforeEach, expect, test } from 'vitest';
import { type Batch, type BatcherPipe, DefaultBatcher } from '../pixi.ts';
import { TexturesInView, teachView } from './TexturesInView.ts';

const bound: number[] = [];
const worldTransformMatrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };
const renderer = {
  globalUniforms: { globalUniformData: { worldTransformMatrix } },
  state: { set: () => undefined },
  texture: { bind: (_: unknown, slot: number) => bound.push(slot), unbindIntegerTextures: () => undefined },
  geometry: { draw: () => undefined },
};
const painter = new TexturesInView();

/** Eight pictures of 50 units, one in every hundred, each with a texture of its own. */
function row(): Batch {
  const corners = new Float32Array(8 * 4 * 6);
  const elements = Array.from({ length: 8 }, (_, texture) => {
    const start = texture * 24;
    for (const [corner, [x, y]] of [
      [0, 0],
      [50, 0],
      [50, 50],
      [0, 50],
    ].entries())
      corners.set([texture * 100 + Number(x), Number(y)], start + corner * 6);
    return { _textureId: texture, _attributeStart: start, attributeSize: 4, packAsQuad: true };
  });
  const batcher = { attributeBuffer: { float32View: corners }, packQuadAttributes: () => undefined };
  const batch = { elements, batcher, textures: { count: 8, textures: elements } };
  for (const element of elements) Object.assign(element, { _batch: batch });
  return batch as unknown as Batch;
}

/** The textures that the graphics card gets for a frame. */
function frame(batch: Batch): number[] {
  bound.length = 0;
  painter.execute({ renderer } as unknown as BatcherPipe, batch);
  return [...bound];
}

const all = [0, 1, 2, 3, 4, 5, 6, 7];

beforeEach(() => {
  teachView();
  Object.assign(worldTransformMatrix, { a: 1, b: 0, tx: 0 });
  TexturesInView.view = { width: 240, height: 400 };
});

test('what has stood for a while gets only the textures in view, wherever it is dragged', () => {
  const batch = row();
  expect(frame(batch)).toEqual(all);
  for (let times = 0; times < 10; times++) frame(batch);
  expect(frame(batch)).toEqual([0, 1, 2]);
  worldTransformMatrix.tx = -355;
  expect(frame(batch)).toEqual([4, 5]);
  worldTransformMatrix.a = 0.5;
  worldTransformMatrix.tx = -200;
  expect(frame(batch)).toEqual([4, 5, 6, 7]);
});

test('what moves by itself, what is turned and what is not the stage’s gets all that it may need', () => {
  const batch = row();
  for (let times = 0; times < 11; times++) frame(batch);
  const walker = batch.elements[6] as Batch['elements'][number];
  DefaultBatcher.prototype.updateElement.call(batch.batcher as DefaultBatcher, walker);
  expect(frame(batch)).toEqual([0, 1, 2, 6]);
  worldTransformMatrix.b = 0.1;
  expect(frame(batch)).toEqual(all);
  worldTransformMatrix.b = 0;
  TexturesInView.view = undefined;
  expect(frame(batch)).toEqual(all);
});
