import { slot } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const TnolyClassifySkin = skin(
  { width: 268, height: 100 },
  slot('classifySlot', { rank: 2, at: [12, 12, 76, 76] }),
  label('classifyLb', { look: 'h', left: 102, right: 10, top: 0, bottom: 4 }),
);
