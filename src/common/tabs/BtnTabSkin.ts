import { redDot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const TabSelSkin = skin(
  {},
  image('tabImg', { ...whole }),
  group(
    'contGrp',
    { left: 5, right: 5, top: 0, bottom: 2, flow: 'row', gap: 4, align: 'center', cross: 'center' },
    image('iconImg', { width: 26, visible: false }),
    label('lbName'),
    image('lockImg', { source: 'v1_img_x_suo_png', width: 26, visible: false }),
  ),
  redDot('redGrp', { value: false }),
);

export const CommonMidTabSkin = skin(
  { width: 193, height: 75 },
  image('bgImg', { ...whole }),
  label('txtLb', { left: 6, right: 6, top: 0, bottom: 4 }),
);
