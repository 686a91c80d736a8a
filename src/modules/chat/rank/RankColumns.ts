import { TextColumns } from '#common/lists/TextColumns.ts';
import { registerClass } from '#engine/classes.ts';
import { leaf } from '#engine/layout/node.ts';
import type { RankColumn } from './RankConfig.ts';
import { RankConfig } from './RankConfig.ts';

/**
 * The columns' shares of the width. Beside only a place and a score, a name has what these don't need: it may tell the alliance,
 * too.
 */
export function sharesOf(type: number): readonly number[] {
  const shares = RankConfig.getRankParam(type).map(({ num }) => num);
  return shares.length === 3 ? [0.16, 0.6, 0.24] : shares;
}

/** One text for each column of a ranking: its headings, or the values of a row. */
class RankColumns extends TextColumns {
  show(type: number, textOf: (column: RankColumn['base'], at: number) => string): void {
    const texts = RankConfig.getRankParam(type).map(({ base }, at) => textOf(base, at));
    this.fill(texts, sharesOf(type));
  }
}

registerClass('RankColumns', RankColumns);

export const rankColumns = leaf<RankColumns, { look?: string }>('RankColumns');
