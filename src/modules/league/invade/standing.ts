import { footer } from '#engine/layout/furniture/feet.ts';
import { label } from '#engine/layout/nodes.ts';

/** The foot of a page: the place and the score of the player, or of his alliance. */
export const standing = footer(
  84,
  label('rankLb', { at: [24, 12, 520, 30], look: 'night b' }),
  label('scoreLb', { at: [24, 42, 520, 28], look: 'night s muted' }),
);
