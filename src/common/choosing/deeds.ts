import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { over, preset } from '#engine/layout/furniture/place.ts';
import type { LayoutNode, Place } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { button } from '../nodes.ts';

/**
 * A line of a window that asks which of three or four things is to be done: what the deed brings, and its own button.
 * Lines stand 98 apart.
 *
 *     deed({ top: 314 }, ['jade', 'icon/hammer'], deedTitle('gainLb'), deedLine('roomLb'), deedButton('workBtn'))
 */
export const deed = <const Children extends readonly LayoutNode[]>(
  place: Place,
  [medal, icon]: readonly [medal: 'jade' | 'lake' | 'night' | 'red' | 'silk', icon: string],
  ...children: Children
) =>
  group(
    over({ left: 34, width: 524, height: 90 }, place),
    rowPanel({}),
    image({ source: `ui/medal-${medal}`, at: [12, 13, 64, 64] }),
    image({ source: icon, at: [23, 24, 42, 42] }),
    ...children,
  );
export const deedTitle = preset(label, { at: [90, 13, 270, 32], look: 'b' });
export const deedLine = preset(label, { at: [90, 46, 270, 30], look: 's muted' });
export const deedButton = preset(button, { at: [364, 17, 148, 56], colour: 'blue' });
