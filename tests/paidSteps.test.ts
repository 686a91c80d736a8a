import { expect, test } from 'vitest';
import { pairs, Tables } from '#server/core/Tables.ts';
import { tablesWith } from './support/tables.ts';

const tables = Tables.of(await tablesWith());

/** Levels of the Academy for which levels of studies wait. */
const academies = tables.rows('science_college').map(({ limitlv }) => Number(limitlv.split(',')[2]));
const skills = [...tables.rows('skill_base').filter(({ cost }) => cost), ...tables.rows('skill_artifact')];
/** Lines that refining gives to regalia, each with its levels in order. The pieces' own lines have lower ids. */
const refining = tables.rows('godsuit_attach').filter(({ id }) => id > 10_000);

/** What each level brings, as the game uses or writes it. Of a skill these are all figures in its words. */
const steps: readonly (readonly [whose: string, brings: number])[] = [
  ...tables.rows('build_jail').map(({ capparm }) => ['Prison', capparm] as const),
  ...tables.rows('build_data').map(({ id }) => ['Academy', academies.filter((level) => level <= id).length] as const),
  ...tables.rows('avatar_prestige').map(({ presattrs }) => ['prestige', pairs(presattrs)[0]?.[1] ?? 0] as const),
  ...tables.rows('maze_levelup').map(({ atk }) => ['lord in the Maze', atk] as const),
  ...tables.rows('maze_herolv').map(({ atk }) => ['heroes in the Maze', atk] as const),
  ...skills.flatMap(({ id, descvalue }) =>
    descvalue.split(';').map((figures) => {
      return [`skill ${id}`, figures.split(',').reduce((sum, figure) => sum + Number(figure), 0)] as const;
    }),
  ),
  ...refining.map(({ id, value }) => [`refining ${Math.floor(id / 10)}`, value] as const),
];

test('each level that is paid for brings more than the one before', () => {
  const idle = steps.filter(([whose, brings], at) => {
    const [before, brought = 0] = steps[at - 1] ?? [];
    return whose === before && brings <= brought;
  });
  expect(idle).toEqual([]);
});
