/** Places within the rows of a tree. */

export const rowSize = { width: 564, height: 156 } as const;

/** Middles of the studies in a row, by their number. */
export const middles: Readonly<Record<number, readonly number[]>> = {
  1: [282],
  2: [94, 470],
  3: [94, 282, 470],
  4: [69, 211, 353, 495],
};

interface Link {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** How thick a line is; where lines come out behind the plates, where they branch, and where the next row begins. */
const thick = 12;
const [from, across, to] = [110, 136, rowSize.height + 4];

const down = (middle: number, top: number, bottom: number): Link => ({
  x: middle - thick / 2,
  y: top,
  width: thick,
  height: bottom - top,
});

/** Lines from a row of `count` studies to the next one, which has `next`. Rows of equal number have one line for each study. */
export function links(count: number, next: number): readonly Link[] {
  const [above = [], below = []] = [middles[count], middles[next]];
  if (above.length === 0 || below.length === 0) return [];
  if (count === next) return above.map((middle) => down(middle, from, to));
  const all = [...above, ...below];
  const [left, right] = [Math.min(...all), Math.max(...all)];
  return [
    ...above.map((middle) => down(middle, from, across + thick)),
    ...below.map((middle) => down(middle, across, to)),
    { x: left - thick / 2, y: across, width: right - left + thick, height: thick },
  ];
}
