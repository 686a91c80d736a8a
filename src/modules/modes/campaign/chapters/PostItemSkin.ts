import { tapGroup } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

const star = { width: 28, height: 28 } as const;

export const PostItemSkin = skin(
  { width: 136, height: 180 },
  image('shadowImg', { source: 'v1_hero_shader_png', at: [40, 88, 56, 28] }),
  group('effectGp', { at: [18, 14, 100, 100] }),
  tapGroup(
    'headGp',
    { at: [8, -10, 120, 150] },
    group(
      'iconGp',
      { x: 60, y: 114, width: 88, height: 112, anchorX: '50%', anchorY: '100%' },
      image('effectImg', { source: 'ui/medal-glow', at: [-26, -28, 140, 140], glowing: true, visible: false }),
      image('headIconImg', { source: 'zy_img_daohang_xz_png', centerX: 0, y: 0 }),
      group(
        'faceGp',
        { centerX: 0, y: 20, width: 54, height: 54, clip: true, clipCorner: 27 },
        image('headImg', { at: [0, 0, 54, 54] }),
      ),
    ),
  ),
  group(
    'infoGp',
    { at: [-42, 110, 220, 34] },
    frame('ui/plate'),
    label('postNumBL', { at: [8, 0, 26, 32], look: 'lit c gilt' }),
    label('postNameLb', { at: [32, 0, 178, 32], look: 'night s b c' }),
  ),
  group(
    'starGp',
    { centerX: 0, top: 144, flow: 'row', gap: 2 },
    image('star1', star),
    image('star2', star),
    image('star3', star),
  ),
);
