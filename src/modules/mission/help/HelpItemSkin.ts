import { tapGroup } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const HelpItemSkin = skin(
  { width: 420 },
  group(
    { width: 420, flow: 'column' },
    tapGroup(
      'titleBtn',
      { width: 420, height: 60 },
      frame('ui/panel-light'),
      label('titleLb', { left: 18, right: 56, top: 0, bottom: 2, look: 'b' }),
      image('arrowImg', { source: 'v1_img_zhankai2_png', at: [382, 15, 19, 29], anchorX: '50%', anchorY: '50%' }),
    ),
    group(
      'textGrp',
      { width: 420, flow: 'column', padding: [10, 10, 10, 11] },
      label('textLb', { width: 399, look: 'lines' }),
    ),
  ),
);
