/*
 * Stretches one list over the whole component; `ListMoves` scrolls and measures it as `scContent`.
 */
import { skin } from '#engine/layout/node.ts';
import { list } from '#engine/scroll/nodes.ts';

export const CommonListBaseSkin = skin(
  { width: '100%', height: '100%' },
  list('scContent', { centerX: 0, width: '100%', top: 0, bottom: 0 }),
);
