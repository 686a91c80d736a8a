import { button } from '#common/nodes.ts';
import type { Part } from '#engine/display/Part.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { preset, whole } from '#engine/layout/furniture/place.ts';
import type { LayoutNode, Place } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { ActivityVo } from '../activity/ActivityVo.ts';
import { drawButton } from './DrawButton.ts';

/**
 * A game is there only while its event runs: `showGame(this, record)`.
 *
 *     skin({ width: '100%', height: '100%' },
 *       eventHead('head'),
 *       overNote,
 *       game(gameGround({}, …, prizesButton('preview')), drawFooter))
 */
export const game = <const Children extends readonly LayoutNode[]>(...children: Children) =>
  group('gameGp', { ...whole }, ...children);

export function showGame(page: { readonly gameGp: Part; readonly overGp: Part }, { isOver }: ActivityVo): void {
  page.gameGp.visible = !isOver;
  page.overGp.visible = isOver;
}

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
