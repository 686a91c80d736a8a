import { progressBar } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const ResourceCellSkin = skin(
  { width: 102, height: 34 },
  group({ left: 12, right: 0, top: 0, height: 34 }, frame('ui/plate')),
  group(
    'numGrp',
    { left: 38, right: 6, top: -3, height: 32 },
    label('numLb', { left: 0, right: 0, top: 0, bottom: 0, look: 'c s b night' }),
  ),
  progressBar('bar', { track: '', left: 40, right: 8, top: 24, height: 8, leastFill: 6, slideDuration: 0 }),
  image('glowImg', { source: 'ui/medal-glow', at: [-4, -6, 46, 46], visible: false }),
  image('iconImg', { at: [0, -2, 38, 38] }),
);
