/** One segment of the boss's life. */
export interface BloodData {
  /** How long the segment lasts and what is left of it, in milliseconds. */
  readonly sum: number;
  readonly now: number;
  /** Bars that the boss still has, this one counted. */
  readonly stage: number;
  /** The bar is empty, and the next one is on its way. */
  readonly isD: boolean;
}

/**
 * Where the boss stands between his bars. The last segment is always the end of the last bar; before it, bars and their ends
 * take turns. `lengths` are what was left of each segment (ms) when `left` was all of it, `wholes` their whole lengths (s).
 */
export function bloodAt(lengths: readonly number[], wholes: readonly number[], left: number): BloodData {
  let after = lengths.reduce((sum, length) => sum + length, 0);
  for (const [at, length] of lengths.entries()) {
    after -= length;
    if (left <= after) continue;
    const follow = wholes.length - 1 - at;
    return {
      sum: 1000 * (wholes[at] ?? 0),
      now: left - after,
      stage: Math.floor(follow / 2) + 1,
      isD: follow % 2 === 0,
    };
  }
  return { sum: 0, now: 0, stage: 1, isD: false };
}
