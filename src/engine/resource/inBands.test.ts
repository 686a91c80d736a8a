/*
 * Runs the band upload against a fake context that notes which rows arrive, and expects each row
 * once, in order, with the row skip back at 0.
 */
import { expect, test } from 'vitest';
import { uploadInBands } from './inBands.ts';

test.each([1, 2])('with version %i of WebGL a large image reaches the card whole', (version) => {
  // A band holds floor(524288 / 4000) = 131 rows, so 701 rows make five full bands and one of 46.
  const [width, height] = [1000, 701];
  const rows: number[] = [];
  let skipped = 0;
  const gl = {
    UNPACK_SKIP_ROWS: 1,
    pixelStorei: (_: number, value: number) => {
      skipped = value;
    },
    texImage2D: (...values: unknown[]) => values.at(-1) && rows.push(...Array(height).keys()),
    texSubImage2D(_target: number, _level: number, _left: number, top: number, _width: number, count: number) {
      for (let row = 0; row < count; row++) if (skipped === top) rows.push(top + row);
    },
  };
  const size = { pixelWidth: width, pixelHeight: height, resourceWidth: width, resourceHeight: 1024 };
  uploadInBands({ ...size, resource: {} } as never, {} as never, gl as never, version);
  expect([rows, skipped]).toEqual([[...Array(height).keys()], 0]);
});
