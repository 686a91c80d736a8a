import { tapGroup } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const PromoteItemSkin = skin(
  { width: 248, height: 84 },
  tapGroup(
    'clickBtn',
    { ...whole },
    frame('ui/panel-light'),
    image('iconImg', { at: [14, 12, 60, 60] }),
    label('nameLb', { at: [84, 0, 156, 84], look: 'b' }),
  ),
);
