import { leaf } from '#engine/layout/node.ts';
import type { Pair } from '../cells/pairs.ts';
import { CommIconRender } from '../items/icons/CommIconRender.ts';
import type { IconCell } from '../items/icons/kindIcons.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { ListDirection } from '../lists/ListDirection.ts';

/** The rewards in a row of a list, side by side with their names. They scroll if there are too many. */
export class AwardList extends CommonListBase<IconCell> {
  constructor() {
    super();
    this.options = {
      render: CommIconRender,
      direction: ListDirection.horizontal,
      tileLayout: true,
      orientation: 'columns',
      horizontalGap: 4,
      itemWidth: 97,
      itemHeight: 106,
    };
  }

  /** From the first on. */
  show(awards: readonly Readonly<Pair>[]): void {
    this.refreshList(
      awards.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true, showLeftIcon: true })),
    );
    this.scrollToLeft();
  }
}

/** `awardList('listGrp', { at: [14, 40, 400, 108] })` in the layout of a row, `this.listGrp.show(awards)` in its class. */
export const awardList = leaf(AwardList);
