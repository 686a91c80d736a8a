import { redDot } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const ActivityItemSkin = skin(
  { width: 112, height: 116 },
  image('imgSelect', { source: 'ui/medal-glow', at: [9, -4, 94, 94], visible: false }),
  image('medalImg', { at: [20, 6, 72, 72] }),
  image('iconImg', { at: [34, 20, 44, 44] }),
  label('nameLb', { at: [0, 77, 112, 39] }),
  redDot('imgNew', { at: [76, 2, 28, 28], value: false }),
);
