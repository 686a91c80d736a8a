import { tapGroup } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const HelpItemSkin = skin(
  { width: 564 },
  image('groundImg', whole),
  group(
    { width: 564, flow: 'column' },
    tapGroup(
      'titleBtn',
      { width: 564, height: 68 },
      label('titleLb', { left: 20, right: 76, top: 0, bottom: 2, look: 'b' }),
      image('arrowImg', { source: 'ui/sign-next', at: [504, 12, 44, 44], anchorX: '50%', anchorY: '50%' }),
    ),
    group('textGrp', { width: 564, flow: 'column' }, label('textLb', { width: 524, look: 'lines' })),
  ),
);
