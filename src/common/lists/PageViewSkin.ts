/*
 * Lays four arrows over a scroller that `PageView` fills with pages and moves.
 */
import { button } from '#engine/controls/nodes.ts';
import { preset, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { list } from '#engine/scroll/nodes.ts';

/**
 * Hidden at first: `showArrows` reveals those with more pages on their side.
 */
const arrow = preset(button, { width: 56, height: 56, anchorX: '50%', anchorY: '50%', visible: false });

/**
 * Throws are off, since `PageView` glides to a page itself after `scrollEnd`.
 */
export const PageViewSkin = skin(
  { width: 400, height: 300 },
  list('scroll', { throws: false, bars: 'never', ...whole }),
  arrow('upArrow', { face: 'ui/sign-back', rotation: 90, centerX: 0, top: 4 }),
  arrow('downArrow', { face: 'ui/sign-next', rotation: 90, centerX: 0, bottom: 4 }),
  arrow('leftArrow', { face: 'ui/sign-back', left: 4, centerY: 0 }),
  arrow('rightArrow', { face: 'ui/sign-next', right: 4, centerY: 0 }),
);
