import { commIcon } from '#common/items/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { label } from '#engine/layout/nodes.ts';

/** What the rows of recipes and of teams have in common. */
export const productParts = [
  rowPanel({}),
  commIcon('itemView', { at: [12, 12, 72, 72] }),
  label('nameLb', { at: [96, 14, 320, 32], look: 'b', leastScale: 0.8 }),
  label('timeLb', { at: [96, 48, 320, 28], look: 's muted' }),
] as const;
