import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';

/** Frames are drawn 8 px wider than the slot of 96 px round which they lie. */
const worn = { width: '116.67%', height: '116.67%', centerX: 0 } as const;

export const AvatarIconSkin = skin(
  { width: 96, height: 96 },
  image('cellImg', { left: -18, right: -18, top: -18, bottom: -18, visible: false }),
  image('borderImg', { ...whole }),
  image('headImg', { left: '10%', top: '10%', width: '80%', height: '80%' }),
  group('glowGrp', { width: 96, height: 96 }),
  image('wigImg', { ...worn, centerY: 0 }),
);
