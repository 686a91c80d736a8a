import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import type { IconCell } from '#common/items/icons/kindIcons.ts';
import { assign } from '#engine/assign.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import type { RowGroup } from '#engine/scroll/RowGroup.ts';

const [width, height, gap, mostColumns] = [120, 136, 10, 4];

/** For layouts: rewards with their names, in the middle of their holder. */
export const rewardGrid = (top: number) =>
  rowGroup('rewards', { centerX: 0, top, flow: 'tile', gap, rowWidth: width, rowHeight: height, row: CommIconRender });

/** Shows the things of a drop, four in a line. Gives the height that they take. */
export function showDrop(grid: RowGroup<IconCell>, drop: number, looks: Omit<IconCell, 'item'> = {}): number {
  const items = ItemConfig.getDropById(drop);
  const columns = Math.max(1, Math.min(mostColumns, items.length));
  assign(grid, { columns, width: columns * (width + gap) - gap });
  grid.data = items.map((item) => ({ item, showNum: true, showName: true, ...looks }));
  return Math.ceil(items.length / columns) * (height + gap);
}
