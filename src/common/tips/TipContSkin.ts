import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const TipContSkin = skin(
  { width: 400, height: 48 },
  frame('v1_img_zhenchadi_b_png'),
  label('txtLb', { look: 'night h', centerX: 0, centerY: 0 }),
);
