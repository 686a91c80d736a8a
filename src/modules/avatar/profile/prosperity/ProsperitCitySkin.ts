import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';

export const ProsperitCitySkin = skin(
  { width: '100%', height: '100%' },
  image('cityImg', { centerX: 0, centerY: 6, height: 380 }),
);
