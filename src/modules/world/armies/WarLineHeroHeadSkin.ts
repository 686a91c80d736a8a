import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** A face in a pin, whose tip is the middle of the lower edge, and a line above it. On maps it is little more than half as large. */
export const WarLineHeroHeadSkin = skin(
  { width: 84, height: 96 },
  image({ source: 'world_head_pin_png', at: [0, 0, 84, 96] }),
  image('headImg', { at: [11, 10, 62, 62] }),
  label('lab', { at: [-58, -28, 200, 28], look: 'lit c', size: 34 }),
);
