/*
 * Tries write, copy, filesBelow and keepOnly on real files in one temporary folder, which goes
 * when the tests are over. Inode numbers tell whether a file was replaced, because a new one is
 * renamed over the old.
 */
import { mkdtempSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { copy, filesBelow, keepOnly, write } from './files.ts';

const folder = mkdtempSync(join(tmpdir(), 'files-'));
afterAll(() => rmSync(folder, { recursive: true }));

test('a file is replaced only when it would differ, whatever the fraction of its time', () => {
  const [from, to] = [join(folder, 'from'), join(folder, 'deeper/to')];
  const identities = () => [from, to].map((file) => statSync(file).ino);
  write(from, 'one');
  // The time ends in 0.9 milliseconds, which may come back slightly off; copy lets differences
  // below 0.01 pass.
  utimesSync(from, 1_700_000_000.0009, 1_700_000_000.0009);
  copy(from, to);
  const before = identities();
  write(from, 'one');
  copy(from, to);
  expect(identities()).toEqual(before);
  // As long as 'one', so write must compare the bytes, and copy notices only the new time.
  write(from, 'two');
  copy(from, to);
  expect(readFileSync(to, 'utf8')).toBe('two');
});

test('what another build is writing is neither listed nor removed', () => {
  const [kept, old, unfinished] = ['kept', 'old', 'new.7-0-0.unfinished'].map((name) => join(folder, 'out', name));
  for (const file of [kept, old]) write(file, '');
  // Comes after the loop, because write makes the folder `out` and writeFileSync would not.
  writeFileSync(unfinished, '');
  keepOnly(join(folder, 'out'), [kept]);
  expect([filesBelow(join(folder, 'out')), statSync(unfinished).size]).toEqual([['kept'], 0]);
});
