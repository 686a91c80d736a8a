import { slot } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const TnolyClassifySkin = skin(
  { width: 276, height: 132 },
  slot('classifySlot', { rank: 2, at: [19, 18, 92, 92] }),
  label('classifyLb', { look: 'h', left: 122, right: 10, top: 0, bottom: 4 }),
);
