/*
 * Compares the ranges recorded in the lock file with the project's own, so an update that changes
 * either fails until `package.json` follows.
 */
import { expect, test } from 'vitest';
import { engines } from '../package.json' with { type: 'json' };
import lock from '../package-lock.json' with { type: 'json' };

test('asks for the Node that the bundler and the linter need: for an older one npm leaves out their native parts', () => {
  const { 'node_modules/vite': bundler, 'node_modules/oxlint': linter } = lock.packages;
  expect([bundler.engines, linter.engines]).toEqual([engines, engines]);
});
