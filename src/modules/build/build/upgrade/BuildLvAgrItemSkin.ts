import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** What the next level gives, and how much more that is. */
export const BuildLvAgrItemSkin = skin(
  { width: 564, height: 36 },
  label('keyLb', { at: [12, 0, 270, 36] }),
  label('valLb', { at: [282, 0, 150, 36], look: 'r b' }),
  label('addLb', { at: [444, 0, 110, 36], look: 'b good' }),
);
