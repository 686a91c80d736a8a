import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const BuildInfoItemSkin = skin(
  { width: 564, height: 36 },
  label('descLb', { at: [12, 0, 300, 36] }),
  label('numLb', { at: [312, 0, 240, 36], look: 'r b' }),
);
