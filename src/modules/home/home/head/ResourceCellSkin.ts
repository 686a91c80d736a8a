import { progressBar } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const ResourceCellSkin = skin(
  { width: 102, height: 36 },
  group({ left: 10, right: 0, top: 2, height: 32 }, frame('ui/plate')),
  group(
    'numGrp',
    { left: 34, right: 6, top: 2, height: 30 },
    label('numLb', { left: 0, right: 0, top: 0, bottom: 0, look: 'c s b night' }),
  ),
  progressBar('bar', { track: '', left: 36, right: 12, top: 25, height: 8, leastFill: 6, slideDuration: 0 }),
  image('glowImg', { source: 'ui/medal-glow', at: [-5, -5, 46, 46], visible: false }),
  image('iconImg', { at: [0, 0, 36, 36] }),
);
