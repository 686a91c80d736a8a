import { redDot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const ActivityItemSkin = skin(
  { width: 112, height: 126 },
  image('imgSelect', { source: 'ui/medal-glow', at: [5, -7, 102, 102], visible: false }),
  image('medalImg', { at: [17, 5, 78, 78] }),
  image('iconImg', { at: [31, 19, 50, 50] }),
  group(
    'comingGp',
    { at: [68, 54, 34, 34] },
    image({ source: 'ui/medal-night', ...whole }),
    image({ source: 'icon/hourglass', at: [5, 4, 24, 24] }),
  ),
  label('nameLb', { at: [0, 95, 112, 28] }),
  redDot('imgNew', { at: [76, 2, 28, 28], value: false }),
);
