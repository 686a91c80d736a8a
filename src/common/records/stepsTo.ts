/** No ladder of levels, stars or stages is longer. */
const longest = 1000;

/**
 * The whole numbers from `first` to `last`, for what adds up over levels that the server has told: a broken message must
 * not keep the game busy for ever.
 */
export const stepsTo = (last: number, first = 1): number[] =>
  Array.from({ length: Math.max(0, Math.min(longest, last - first + 1)) }, (_, at) => first + at);
