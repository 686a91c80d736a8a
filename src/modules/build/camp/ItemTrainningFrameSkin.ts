import { slot } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';

/** Who trains in a place: the troops, a tent where nobody does yet, or a lock. */
export const ItemTrainningFrameSkin = skin(
  { width: 50, height: 50 },
  slot('iconImg', { at: [0, 0, 50, 50] }),
  image('addBtn', { source: 'icon/tent', centerX: 0, centerY: 0, width: 28 }),
);
