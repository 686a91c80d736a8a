/*
 * A speech bubble with one label. `setText` makes the skin's parts first, so it may be called on a
 * new bubble, and again later to change the line.
 */
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';

const ExpediteTipsSkin = skin(
  { width: 250, height: 112 },
  frame('guide/bubble-light-left'),
  label('tipLb', { at: [20, 14, 210, 64], look: 's c lines', mostLines: 3 }),
);

/** What the lord's general says when all is won. */
export class ExpediteTipsView extends withSkin(Component, ExpediteTipsSkin) {
  setText(line: string): void {
    this.make();
    // The line is put into text 1224; the label shows three lines at most.
    this.tipLb.markup = App.tr(1224, line);
  }
}
