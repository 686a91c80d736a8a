import { tapGroup } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';

const middle = { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%' } as const;

export const MissionBoxSkin = skin(
  { width: 72, height: 72 },
  tapGroup(
    'boxBtn',
    whole,
    image({ source: 'v1_fuliczjj_box4_png', ...middle, alpha: 0.5 }),
    image('boxImg', middle),
    group(
      'readyGrp',
      whole,
      group('effectGrp', { centerX: 0, centerY: 0, width: 0, height: 0 }),
      image('lightImg', { source: 'v1_fuliczjj_box2_png', ...middle }),
      image('shineImg', { source: 'v1_fuliczjj_box2_png', ...middle }),
    ),
  ),
);
