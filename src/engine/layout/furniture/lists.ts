import { button, iconLabel, progressBar, slot } from '../../controls/nodes.ts';
import type { Place } from '../node.ts';
import { image, label } from '../nodes.ts';
import { preset } from './place.ts';

/**
 * Where the list of a page stands: from `top` (176 below tabs, 112 without them) to the foot, whose height is 84, 128 or 0
 * if there is none. It takes the height that is left.
 */
export const between = (top = 176, foot = 84) =>
  ({ left: 38, width: 564, top, bottom: foot > 0 ? foot + 54 : 62 }) satisfies Place;

// ---- a row of 564 x 96, every 104 -----------------------------------------------------------------------------------

/** The ground of a row: 'light', or 'chosen' for the only gold one. */
export const rowPanel = preset(image, { source: 'ui/panel-light', left: 0, right: 0, top: 0, bottom: 0 });
export const rowSlot = preset(slot, { at: [12, 12, 72] });
export const rowTitle = preset(label, { at: [96, 8, 320, 28], look: 'b' });
/** The bar of a row does not run to its value: the row may have shown another thing a moment ago. */
export const rowBar = preset(progressBar, { at: [96, 61, 300, 26], slideDuration: 0 });
/** Title and line of a row without a bar. */
export const highTitle = preset(label, { at: [96, 20, 320, 28], look: 'b' });
export const highLine = preset(label, { at: [96, 48, 320, 24], look: 's muted' });
/** Jade claims, blue leads on; never gold. */
export const rowButton = preset(button, { at: [432, 23, 120, 50], colour: 'blue' });
/** In the place of the button when there is nothing left to do. */
export const rowDone = preset(iconLabel, {
  at: [432, 23, 120, 50],
  icon: 'ui/met',
  look: 's muted b',
  align: 'center',
  gap: 4,
});
