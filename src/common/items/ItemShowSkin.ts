import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { itemIcon } from './nodes.ts';

/** Something that was gained, on its way up. */
export const ItemShowSkin = skin(
  { height: 56 },
  frame('ui/plate'),
  group(
    { centerX: 0, height: 56, flow: 'row', gap: 10, cross: 'center', padding: [0, 28, 0, 28] },
    itemIcon('iconView', { width: 48, showNum: false }),
    label('itemLabel', { look: 'night b' }),
  ),
);
