import { progressBar } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** Head of the screens about VIP levels. */
export const VipHeadSkin = skin(
  { width: 564, height: 92 },
  frame('ui/panel-dark'),
  image('vipImg', { at: [18, 0, 120], centerY: 0 }),
  label('nextLb', { at: [154, 12, 396, 28], look: 'night b' }),
  progressBar('vipBar', { at: [154, 48, 396, 26], colour: 'gold' }),
);
