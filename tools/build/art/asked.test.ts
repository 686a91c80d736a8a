/*
 * Writes a small source tree to a temporary folder and compares the names reported as lost, with
 * file and line, to a fixed list.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, it } from 'vitest';
import { askedNames, lostNames } from './asked.ts';

/**
 * Made once on loading but removed after each test, so a second test would need its own.
 */
const folder = mkdtempSync(join(tmpdir(), 'asked-'));
afterEach(() => rmSync(folder, { recursive: true }));

it('finds the names that lead nowhere, with their places', () => {
  mkdirSync(join(folder, 'shop'));
  writeFileSync(
    join(folder, 'shop/ShopView.ts'),
    `import { image } from '../display/image.ts';
const parts = [image({ source: 'ui/panel' }), image({ source: 'gone' }), { type: 'text/plain', icon: 'icon/gone' }];
button.source = isOpen ? 'v1_open_png' : \`v1_shut_png\`;
App.SkeletonUtils.addUIEffect(this.group, 'glow', 10, 20);
App.SkeletonUtils.addUIEffect(this.group, 'glimmer');
resources.load('plix_gone_ske_json');
const computed = \`v1_\${kind}_png\`;
`,
  );
  // `invented_png` is missing from the expected list: names in test files do not count.
  writeFileSync(join(folder, 'shop/ShopView.test.ts'), `const invented = 'invented_png';`);
  const known = new Set(['ui/panel', 'icon/gift', 'v1_open_png', 'glow']);
  const lost = lostNames(askedNames(folder), known).map(({ file, line, name }) => `${file}:${line} ${name}`);
  // Known names, `text/plain` and the computed name stay out, and `plix_gone_ske_json` is reported
  // without its ending.
  expect(lost.sort()).toEqual([
    'shop/ShopView.ts:2 gone',
    'shop/ShopView.ts:2 icon/gone',
    'shop/ShopView.ts:3 v1_shut_png',
    'shop/ShopView.ts:5 glimmer',
    'shop/ShopView.ts:6 plix_gone',
  ]);
});
