import { tapGroup } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A round entry with a line below it. */
export const IconItemSkin = skin(
  { width: 72, height: 82 },
  tapGroup(
    'itemGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    group('lightGp', { at: [36, 36, 0, 0] }),
    image('bgImg', { source: 'ui/medal-lake', at: [0, 0, 72, 72] }),
    group('iconGp', { at: [12, 9, 48, 48] }, image('iconImg', { at: [0, 0, 48, 48] })),
    label('moreLb', { left: -8, right: -8, top: 56, height: 24, look: 'c lit x' }),
  ),
);
