/*
 * Arranges talents for display and finds their levels and prices. The tree, the skills and the
 * levels by talent are built from the tables on first use and kept until the tables change, so
 * callers share the same arrays and must not alter them.
 */
import { toPair, toPairList } from '#common/cells/pairs.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { TalentRow, TalentShowRow } from './rows.ts';
import { derived, getInitValue, grouped, lord, player } from './tables.ts';

/** Levels at which the pages of talents open, in their order. */
export const talentOpen = derived(() => toPairList(getInitValue('talentOpen'), true).map(({ v }) => v));

/**
 * A page without an opening level gets Infinity and stays closed; without a lord the level counts
 * as 0.
 */
export const getIsTalentPageUnLocked = (page: number): boolean => (lord()?.lv ?? 0) >= (talentOpen()[page] ?? Infinity);

/**
 * A difference of 0 passes the decision on: first the kind, then the row, then the place within
 * the row.
 */
const inTree = (a: TalentShowRow, b: TalentShowRow) => a.type - b.type || a.row - b.row || a.rank - b.rank;

/** By kind: rows of one to four talents, from above. */
const talentTree = derived(() => {
  const tree = new Map<number, TalentShowRow[][]>();
  for (const talent of Object.values(player.talentshow).sort(inTree)) {
    const rows = tree.get(talent.type) ?? [];
    tree.set(talent.type, rows);
    // At most one row is added per talent, so this relies on the sorting above and on rows
    // numbered from 0 without gaps: row 0 opens the first list, row 1 the second.
    if (talent.row >= rows.length) rows.push([]);
    rows[talent.row]?.push(talent);
  }
  return tree;
});

export const getTalentTreeByKind = (kind: number): readonly (readonly TalentShowRow[])[] =>
  talentTree().get(kind) ?? [];

/** Talents that are used, not only owned. */
export const getTalentSkills = derived(() =>
  Object.values(player.talentshow)
    .filter(({ parm }) => parm)
    .sort((a, b) => a.talentid - b.talentid),
);

const levels = derived(() => {
  // Sorted before grouping, since `grouped` keeps the order of its input; so the levels of each
  // talent ascend.
  const rows = Object.values(player.talent).sort((a, b) => a.talentlv - b.talentlv);
  return grouped(rows, ({ talentid }) => talentid);
});

export const getTalentById = (levelRow: number): TalentRow | undefined => player.talent[levelRow];
export const getTalentShowById = (talent: number): TalentShowRow | undefined => player.talentshow[talent];
/** All levels of a talent. */
export const getTalentGroup = (talent: number): readonly TalentRow[] => levels().get(talent) ?? [];
export const getTalentData = (talent: number, level: number): TalentRow | undefined =>
  getTalentGroup(talent).find(({ talentlv }) => talentlv === level);

/**
 * The key of the pair becomes the item's id and its value the amount: `3:260` gives id 3 and c
 * 260.
 */
const price = (key: Setting<'avatar_init'>) => {
  const { k: id, v: c } = toPair(getInitValue(key));
  return { id, c };
};

export const getTalentActConsume = () => price('talentActivate');
export const getTalentResetConsume = () => price('talentReset');
export const getRenameParam = () => price('nameChange');
