import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { ShopGoodItem } from './ShopGoodItem.ts';

/** Wares of one kind under their heading. */
export const ItemTimeGoodsSkin = skin(
  { width: 564, flow: 'column', gap: 8 },
  group(
    { width: 564, height: 36 },
    frame('ui/heading'),
    label('titleLb', { left: 40, right: 0, top: 0, bottom: 0, look: 'b' }),
  ),
  rowGroup('goodGrp', { row: ShopGoodItem, flow: 'tile', columns: 3, gap: 12, width: 564 }),
);
