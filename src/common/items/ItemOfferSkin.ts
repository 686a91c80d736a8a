import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { button } from '../nodes.ts';
import { itemIcon } from './nodes.ts';

/** A row in a window: an item, or the picture of a place where there is more, and what can be done about it. */
export const ItemOfferSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 12, 72] }),
  image('placeImg', { at: [12, 12, 72, 72], visible: false }),
  label('nameLb', { at: [96, 8, 282, 28], look: 'b' }),
  label('descLb', { at: [96, 36, 282, 46], look: 's muted lines', mostLines: 2 }),
  button('useBtn', { colour: 'blue', at: [388, 23, 124, 50] }),
);
