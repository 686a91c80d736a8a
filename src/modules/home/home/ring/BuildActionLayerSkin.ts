import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';

/** Round the foot of a building on the city's map. */
export const BuildActionLayerSkin = skin(
  { width: 480, height: 140 },
  image('yuanImg', { source: 'city/plot-glow', inLayout: false, touchEnabled: false, anchorX: '50%', anchorY: '50%' }),
);
