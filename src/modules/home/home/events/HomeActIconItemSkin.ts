import { tapGroup } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const HomeActIconItemSkin = skin(
  { width: 62, height: 76 },
  tapGroup(
    'signGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    group('effectGp', { at: [31, 31, 0, 0] }),
    image({ source: 'ui/medal-red', at: [0, 0, 62, 62] }),
    group({ at: [8, 7, 46, 46], clip: true, clipCorner: 23 }, image('icon', { at: [0, 0, 46, 46] })),
    label('timeLb', { left: -5, right: -5, top: 50, height: 24, look: 'c lit x', visible: false }),
  ),
);
