import { progressBar } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const ResourceCellSkin = skin(
  { width: 102, height: 34 },
  group({ at: [12, 0, 90, 34] }, frame('ui/plate')),
  group(
    'numGrp',
    { at: [38, -3, 58, 32] },
    label('numLb', { left: 0, right: 0, top: 0, bottom: 0, look: 'c s b night' }),
  ),
  progressBar('bar', { track: '', at: [40, 24, 54, 8], leastFill: 6, slideDuration: 0 }),
  image('glowImg', { source: 'ui/medal-glow', at: [-4, -6, 46, 46], visible: false }),
  image('iconImg', { at: [0, -2, 38, 38] }),
);
