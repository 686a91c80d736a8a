import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { clothNet } from '#engine/resource/config.ts';
import { clothOf } from './cloth.ts';

const folder = mkdtempSync(join(tmpdir(), 'cloth-'));
afterAll(() => rmSync(folder, { recursive: true }));

it('lets cloth swing, but no point of a cell through which a spear goes', async () => {
  const [width, height] = [clothNet.columns * 20, clothNet.rows * 20];
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
    `<path d="M0 0H200V${height}H0Z" fill="#fff"/><path d="M108 0h4V${height}h-4Z"/></svg>`;
  const net = await clothOf(folder, drawing, { at: [0, 0, width * 2, height * 2] }, 2);
  const lines = net.split(',');
  expect(lines).toHaveLength(clothNet.rows + 1);
  // The spear stands in the sixth cell; beyond the tenth there is no cloth.
  for (const line of lines) expect(line).toMatch(/^9[1-9]{4}00[1-9]{4}$/);
});
