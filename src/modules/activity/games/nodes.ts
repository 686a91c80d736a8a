import { button } from '#common/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import type { LayoutNode, Place } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { drawButton } from './DrawButton.ts';

/** The dark ground on which a game is played. */
export const gameGround = <const Children extends readonly LayoutNode[]>(place: Place, ...children: Children) =>
  view(
    { top: 416, bottom: 182, ...place },
    image({ source: 'ui/rays', centerX: 0, centerY: 0, width: 1000, height: 1000, alpha: 0.5 }),
    ...children,
  );

/** `oneBtn` and `tenBtn`. Where they have no price, `drawLb` says above them how turns are earned. */
export const drawFooter = footer(
  128,
  label('drawLb', { at: [20, 10, 528, 34], look: 'c night' }),
  drawButton('oneBtn', { left: 24 }),
  drawButton('tenBtn', { left: 294, colour: 'gold' }),
);

/** In the upper right corner of the ground. */
export const prizesButton = preset(button, {
  colour: 'blue',
  label: tr(1439),
  right: 14,
  top: 14,
  width: 132,
  height: 50,
});
