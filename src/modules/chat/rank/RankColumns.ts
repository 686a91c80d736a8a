import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { leaf } from '#engine/layout/node.ts';
import type { RankColumn } from './RankConfig.ts';
import { RankConfig } from './RankConfig.ts';

/** One text for each column of a ranking: its headings, or the values of a row. */
export class RankColumns extends Group {
  look = 'c s';
  private readonly cells: Label[] = [];

  show(type: number, textOf: (column: RankColumn['base'], at: number) => string): void {
    const columns = RankConfig.getRankParam(type);
    for (const spare of this.cells.splice(columns.length)) spare.destroy();
    let left = 0;
    for (const [at, { base, num }] of columns.entries()) {
      this.cells[at] ??= this.add(new Label('', this.look));
      Object.assign(this.cells[at], {
        left: `${left * 100}%`,
        width: `${num * 100}%`,
        top: 0,
        bottom: 0,
        text: textOf(base, at),
      });
      left += num;
    }
  }
}

registerClass('RankColumns', RankColumns);

export const rankColumns = leaf<RankColumns, { look?: string }>('RankColumns');
