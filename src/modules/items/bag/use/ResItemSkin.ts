import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** One resource and how much of it. */
export const ResItemSkin = skin(
  { height: 40, flow: 'row', gap: 8, cross: 'center' },
  image('resImg', { width: 36, height: 36 }),
  label('txtLb', { look: 'night b good', height: 32 }),
);
