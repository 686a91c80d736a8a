import type { Pair } from '#common/cells/pairs.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import type { IconCell } from '#common/items/icons/kindIcons.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { leaf } from '#engine/layout/node.ts';

/** The rewards of a level side by side, without their names. */
class PassAwards extends CommonListBase<IconCell> {
  constructor() {
    super();
    this.options = {
      render: CommIconRender,
      direction: ListDirection.horizontal,
      tileLayout: true,
      orientation: 'columns',
      horizontalGap: 10,
      itemWidth: 76,
      itemHeight: 76,
    };
  }

  show(awards: readonly Readonly<Pair>[], isTaken = false): void {
    this.refreshList(awards.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, cTick: isTaken })));
    this.scrollToLeft();
  }
}

export const passAwards = leaf(PassAwards);
