/** One line of the bench's table. */
export interface Figure {
  readonly what: string;
  readonly value: number;
  readonly unit: 'ms' | 'KB' | 'MB' | 'times' | '';
  /** The most that it should be. */
  readonly aim?: number;
}

/** What each part of the bench exports as `measure`. `names` are the arguments that name no part. */
export type Measure = (names: readonly string[]) => Figure[] | Promise<Figure[]>;

export const middle = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;
