import { frame } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** A light panel in a window, as high as what stands on it in a width of 488. */
export const silkPanel = <const Children extends readonly LayoutNode[]>(...children: Children) =>
  group(
    { width: 524 },
    frame('ui/panel-light'),
    group({ width: 524, flow: 'column', gap: 6, padding: [14, 18, 14, 18] }, ...children),
  );

export const narrowButton = { width: 166, height: 60 } as const;

/** Up to three buttons at the foot of a window. Those that are shown stand in the middle. */
export const buttonRow = <const Buttons extends readonly LayoutNode[]>(...buttons: Buttons) =>
  group({ left: 34, width: 524, bottom: 52, height: 60, flow: 'row', gap: 13, align: 'center' }, ...buttons);
