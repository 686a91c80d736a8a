import { iconLabel } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';

export const PostBoxSkin = skin(
  { width: 84, height: 108 },
  group('effectGp', { at: [42, 36, 0, 0] }),
  image('boxImg', { at: [6, 0, 72, 72], anchorX: '50%', anchorY: '50%' }),
  iconLabel('starLb', {
    at: [0, 78, 84, 28],
    icon: 'js_img_stardc_png',
    iconSize: 22,
    look: 'night s b',
    align: 'center',
    gap: 2,
  }),
);
