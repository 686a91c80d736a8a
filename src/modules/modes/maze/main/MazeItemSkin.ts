import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image } from '#engine/layout/nodes.ts';

export const MazeItemSkin = skin(
  { width: 242, height: 142 },
  group(
    'clickGroup',
    { ...whole, clip: true, clipCorner: 8, touchEnabled: true, touchChildren: false },
    image('bgImg', { ...whole }),
    fill('maskImg', { colour: '#0f1c24', alpha: 0.5, ...whole }),
    image('suoImg', { source: 'icon/lock', centerX: 0, centerY: 0, width: 56 }),
  ),
);
