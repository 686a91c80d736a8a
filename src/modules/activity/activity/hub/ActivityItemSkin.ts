import { redDot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const ActivityItemSkin = skin(
  { width: 112, height: 126 },
  image('imgSelect', { source: 'ui/medal-glow', at: [12, -7, 88, 88], visible: false }),
  image('medalImg', { at: [22, 3, 68, 68] }),
  image('iconImg', { at: [35, 16, 42, 42] }),
  group(
    'comingGp',
    { at: [68, 42, 30, 30] },
    image({ source: 'ui/medal-night', ...whole }),
    image({ source: 'icon/hourglass', at: [5, 4, 20, 20] }),
  ),
  label('nameLb', { at: [4, 73, 104, 50] }),
  redDot('imgNew', { at: [72, -1, 28, 28], value: false }),
);
