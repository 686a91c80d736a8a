import { tapGroup } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const QueueItemSkin = skin(
  { width: 154, height: 54 },
  tapGroup(
    'itemGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    group('lightGp', { at: [26, 27, 0, 0] }),
    image('bgImg', { source: 'ui/plate', left: 0, right: 0, top: 0, bottom: 0 }),
    group('iconGp', { at: [5, 6, 42, 42] }, image('iconImg', { source: 'icon/build', at: [0, 0, 42, 42] })),
    label('nameLb', { left: 52, right: 8, top: 5, height: 20, look: 'x b night' }),
    progressBar('timeBar', { left: 50, right: 8, top: 25, height: 22 }),
    label('moreLb', { left: 50, right: 8, top: 25, height: 22, look: 'c lit x' }),
  ),
);
