import { TextColumns } from '#common/lists/TextColumns.ts';
import { registerClass } from '#engine/classes.ts';
import { leaf } from '#engine/layout/node.ts';
import type { RankColumn } from './RankConfig.ts';
import { RankConfig } from './RankConfig.ts';

/** One text for each column of a ranking: its headings, or the values of a row. */
class RankColumns extends TextColumns {
  show(type: number, textOf: (column: RankColumn['base'], at: number) => string): void {
    const columns = RankConfig.getRankParam(type);
    this.fill(
      columns.map(({ base }, at) => textOf(base, at)),
      columns.map(({ num }) => num),
    );
  }
}

registerClass('RankColumns', RankColumns);

export const rankColumns = leaf<RankColumns, { look?: string }>('RankColumns');
