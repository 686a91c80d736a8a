/*
 * Lays out the plate of a hero: troops bar with its number on top, nature at the left, level above
 * that, and an initially hidden counter mark at the right.
 */
import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const HeroPlateSkin = skin(
  { width: 156, height: 38 },
  progressBar('troopsBar', { at: [24, 5, 128, 28], slideDuration: 0 }),
  label('troopsLb', { at: [40, 5, 108, 28], look: 'c lit s' }),
  image('natureImg', { at: [0, -1, 40] }),
  label('levelLb', { at: [-4, -24, 44, 24], look: 'c lit x' }),
  image('counterImg', { at: [134, -2, 36], visible: false }),
);
