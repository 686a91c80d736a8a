import sharp from 'sharp';
import { expect, test } from 'vitest';
import { lake } from '../core.ts';
import { type SoldierKind, soldier, soldierFrames, soldierKinds } from './soldiers.ts';

const falls = soldierFrames.flatMap(({ fall }, frame) => (fall > 0 ? frame : []));

test.each(Object.keys(soldierKinds) as SoldierKind[])('the fallen lie within their cells: %s', async (kind) => {
  for (const frame of falls) {
    const drawn = sharp(Buffer.from(soldier(kind, 0, lake, frame))).extractChannel('alpha');
    const { data, info } = await drawn.raw().toBuffer({ resolveWithObject: true });
    const edges = [0, info.width - 1].map((x) =>
      Math.max(...Array.from({ length: info.height }, (_, y) => data[y * info.width + x])),
    );
    expect([frame, ...edges]).toEqual([frame, 0, 0]);
  }
});
