import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { leaf } from '#engine/layout/node.ts';

/** Texts side by side: the headings of a table, or the values of a row. */
export class TextColumns extends Group {
  look = 'c s';
  private readonly cells: Label[] = [];

  /** Each column has its share of the width. */
  fill(texts: readonly string[], shares: readonly number[]): void {
    const whole = shares.reduce((sum, share) => sum + share, 0);
    for (const spare of this.cells.splice(texts.length)) spare.destroy();
    let left = 0;
    for (const [at, text] of texts.entries()) {
      const width = ((shares[at] ?? 0) / whole) * 100;
      this.cells[at] ??= this.add(new Label('', this.look));
      assign(this.cells[at], { left: `${left}%`, width: `${width}%`, top: 0, bottom: 0, text, look: this.look });
      left += width;
    }
  }
}

registerClass('TextColumns', TextColumns);

export const textColumns = leaf<TextColumns, { look?: string }>('TextColumns');
