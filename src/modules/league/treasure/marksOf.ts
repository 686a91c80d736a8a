import type { LeagueMarks } from '../league/messages.ts';
import type { LeagueTreasureVo } from './LeagueTreasureVo.ts';

type Marks = Omit<LeagueMarks, 'wf'>;

function ownMark({ mine }: LeagueTreasureVo, { myTre }: Marks): Marks {
  if (!mine) return myTre === undefined ? {} : { myTre };
  return mine.some(({ helpName, takeCd }) => helpName && takeCd <= 0) ? { myTre: 1 } : {};
}

function helpMarks({ help }: LeagueTreasureVo, { myTre: _, ...known }: Marks): Marks {
  if (!help) return known;
  const times = help.map(({ takeCd }) => takeCd);
  if (times.includes(0)) return { hpTre: 1 };
  return times.length > 0 ? { minHpCD: Math.max(...times) } : {};
}

/** What the alliance marks of treasures. Of lists that were not loaded it keeps what it knows. */
export const marksOf = (treasures: LeagueTreasureVo, known: Marks): Marks => ({
  ...ownMark(treasures, known),
  ...helpMarks(treasures, known),
});
