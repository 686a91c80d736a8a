import { tapGroup } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const PreviewItemSkin = skin(
  { width: 172, height: 54 },
  tapGroup(
    'itemGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    frame('ui/plate'),
    image('iconImg', { at: [6, 6, 42, 42] }),
    label('nameLb', { left: 54, right: 8, top: 5, height: 24, look: 's b night' }),
    group(
      'tipGrp',
      { left: 54, right: 8, top: 27, height: 22 },
      label('tipLb', { left: 0, right: 0, top: 0, bottom: 0, look: 'x night gilt' }),
    ),
  ),
);
