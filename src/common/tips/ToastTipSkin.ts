import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** A line that rises over the screen. The one before it lies 40 higher, so the band is not taller than that. */
export const ToastTipSkin = skin(
  { height: 40 },
  frame('bb_tishikuang_png'),
  label('txtLb', { look: 'night b', centerX: 0, centerY: 0 }),
);
