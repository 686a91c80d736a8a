import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';

export const WorldRedBorderViewSkin = skin(
  { width: '100%', height: '100%' },
  image('redImg', { source: 'world_warning_png', ...whole }),
);
