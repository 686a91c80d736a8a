/**
 * Describes short movements as lists of keys, each giving the offset, scale or opacity of a thing
 * at a moment. Two helpers turn compact rows in milliseconds into such keys in seconds, and the
 * table at the end names the finished movements.
 */
export interface Keyframe {
  /** Seconds from the start. */
  readonly time: number;
  readonly alpha?: number;
  readonly scale?: number;
  /** From where the thing stood at the start. */
  readonly addX?: number;
  readonly addY?: number;
}

/**
 * A row [56, -2, 4] becomes time 0.056, addX -2, addY 4. The shakes end on 0, 0, which leaves the
 * thing where it stood.
 */
const shake = (...keys: [ms: number, addX: number, addY: number][]): readonly Keyframe[] =>
  keys.map(([ms, addX, addY]) => ({ time: ms / 1000, addX, addY }));

const rise = (...keys: [ms: number, alpha: number, scale: number, addY: number][]): readonly Keyframe[] =>
  keys.map(([ms, alpha, scale, addY]) => ({ time: ms / 1000, alpha, scale, addY }));

// biome-ignore format: one movement a line
export const keyframes = {
  smallShake: shake([0, 0, 0], [56, -2, 4], [119, 1, -1], [175, -1, 2], [231, 1, -1], [294, 0, 0]),
  bigShake: shake([0, 0, 0], [56, -3, 7], [147, 1, -1], [203, -1, 3], [259, 1, -1], [322, 0, 0]),
  biggestShake: shake([0, 0, 0], [42, -5, 12], [112, 5, -8], [168, -2, 6], [224, 3, -8], [280, -1, 2], [322, 0, 0]),
  angerTitle: rise([0, 1, 0.5, -37], [170, 1, 1.2, -37], [250, 1, 1, -37], [670, 1, 1, -45], [1170, 0, 1, -55]),
  floating: rise([0, 1, 0.6, 0], [170, 1, 1.2, -22], [290, 1, 1, -27], [540, 1, 1, -36], [830, 0, 1, -43]),
};
