import { frame } from '../../engine/layout/furniture/place.ts';
import { skin } from '../../engine/layout/node.ts';
import { group, image, label } from '../../engine/layout/nodes.ts';

/** Something that was gained, on its way up. */
export const ItemShowSkin = skin(
  { height: 56 },
  frame('ui/band'),
  group(
    { centerX: 0, height: 56, flow: 'row', gap: 10, cross: 'center', padding: [0, 50, 0, 50] },
    group(
      { width: 48, height: 48 },
      image('frame', { width: 48, height: 48 }),
      image('icon', { width: 36, centerX: 0, centerY: 0 }),
    ),
    label('itemLabel', { look: 'night b' }),
  ),
);
