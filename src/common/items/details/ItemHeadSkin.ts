import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { itemIcon } from '../nodes.ts';

/** The upper part of windows about one item. */
export const ItemHeadSkin = skin(
  { width: 524, flow: 'column', gap: 14 },
  group(
    { width: 524, height: 96 },
    itemIcon('itemIcon', { at: [0, 0, 96], canTouch: false }),
    label('nameLb', { at: [112, 0, 412, 32], look: 'h' }),
    label('qualityLb', { at: [112, 32, 412, 26], look: 's muted' }),
    label('haveLb', { at: [112, 64, 412, 32], look: 'muted' }),
  ),
  label('descLb', { look: 'lines', width: 524 }),
  label('getLb', { look: 's muted lines', width: 524, visible: false }),
);
