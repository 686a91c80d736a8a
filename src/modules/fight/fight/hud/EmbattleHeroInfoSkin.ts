/*
 * Lays out a thin troop bar with its number on it and a level badge that overlaps the bar's left
 * end.
 */
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { thinBar } from './bars.ts';

export const EmbattleHeroInfoSkin = skin(
  { width: 96, height: 26 },
  thinBar('troopsBar', { at: [20, 3, 80, 21] }),
  label('troopsLb', { look: 'lit c x', at: [28, 3, 72, 21] }),
  image('lvImg', { at: [-4, -3, 32, 32] }),
  label('lvLb', { look: 'lit c x', at: [-6, 3, 36, 20] }),
);
