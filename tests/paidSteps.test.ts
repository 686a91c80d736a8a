import { expect, test } from 'vitest';
import { pairs, Tables } from '#server/core/Tables.ts';
import { tablesWith } from './support/tables.ts';

const tables = Tables.of(await tablesWith());

/** How many levels of studies a lord can learn whose Academy and Palace have a level. No study opens below Palace 3. */
function studiesAt(academy: number): number {
  const palace = Math.max(3, academy);
  const reached = [tables.number('build_data', palace, 'playlv'), palace, academy];
  const known = new Set<number>();
  const opens = (row: (typeof rows)[number]) =>
    String(row.limitlv)
      .split(',')
      .every((needed, at) => Number(needed) <= (reached[at] ?? 0)) &&
    (row.sciencelv === 1 || known.has(Number(row.id) - 1)) &&
    pairs(row.unlock).every(([study, level]) => known.has(study * 100 + level));
  const rows = tables.rows('science_college');
  for (let before = -1; before < known.size; ) {
    before = known.size;
    for (const row of rows) if (opens(row)) known.add(Number(row.id));
  }
  return known.size;
}

/** What a skill’s words promise at each level: its figures, added up. */
const promised = (levels: unknown): number[] =>
  String(levels)
    .split(';')
    .map((figures) => figures.split(',').reduce((sum, figure) => sum + Number(figure), 0));

/** What refining can find: behind the lines of the pieces, the levels of one line after the other. */
const refined = tables.rows('godsuit_attach').filter(({ id }) => Number(id) > 10_000);
const levelsOf = (line: string) =>
  refined.filter(({ id }) => String(id).startsWith(line)).map(({ value }) => Number(value));

/** What each level brings, from the lowest, as the game uses or writes it. */
test.each<[whose: string, steps: Readonly<Record<string, readonly number[]>>]>([
  ['the Prison', { capture: tables.rows('build_jail').map(({ capparm }) => Number(capparm)) }],
  ['the Academy', { studies: tables.rows('build_data').map(({ id }) => studiesAt(Number(id))) }],
  ['Prestige', { troops: tables.rows('avatar_prestige').map(({ presattrs }) => pairs(presattrs)[0]?.[1] ?? 0) }],
  [
    'the Maze',
    {
      lord: tables.rows('maze_levelup').map(({ atk }) => Number(atk)),
      heroes: tables.rows('maze_herolv').map(({ atk }) => Number(atk)),
    },
  ],
  [
    'a hero’s skill',
    Object.fromEntries(
      tables.rows('skill_base').flatMap(({ id, cost, descvalue }) => (cost ? [[id, promised(descvalue)]] : [])),
    ),
  ],
  [
    'a relic’s skill',
    Object.fromEntries(tables.rows('skill_artifact').map(({ id, descvalue }) => [id, promised(descvalue)])),
  ],
  [
    'refining',
    Object.fromEntries(refined.map(({ id }) => String(id).slice(0, -1)).map((line) => [line, levelsOf(line)])),
  ],
])('each level of %s brings more than the one before', (_whose, steps) => {
  const idle = Object.entries(steps).flatMap(([what, levels]) =>
    levels.flatMap((brings, at) => (at === 0 || brings > (levels[at - 1] ?? 0) ? [] : `${what}: step ${at}`)),
  );
  expect(idle).toEqual([]);
});
