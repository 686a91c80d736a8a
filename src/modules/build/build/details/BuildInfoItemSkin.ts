import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const BuildInfoItemSkin = skin(
  { width: 250, height: 62 },
  label('descLb', { at: [0, 0, 250, 28], look: 's muted' }),
  label('numLb', { at: [0, 26, 250, 34], look: 'h' }),
);
