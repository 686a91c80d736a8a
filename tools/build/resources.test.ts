/*
 * Checks files that already lie in build/resource, so a build must have filled that folder first.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { ResourceConfig } from '#engine/resource/config.ts';
import { root } from '../prepare.mjs';

const read = (name: string) => JSON.parse(readFileSync(join(root, 'build/resource', name), 'utf8'));

test('what is loaded before the list of versions, such as the tables, has addresses that change with it', () => {
  const versions: Record<string, number> = read('version.json');
  const { files }: ResourceConfig = read('start.res.json');
  const addresses = Object.values(files).map(({ url }) => url);
  const paths = addresses.map((url) => url.replace(/\?.*/, ''));
  expect(paths).toContain('config.bz');
  // With 7 as its number in version.json, config.bz must be listed as config.bz?v=7. A path
  // without a number would give v=undefined and fail.
  expect(addresses).toEqual(paths.map((path) => `${path}?v=${versions[path]}`));
});
