import { button } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A panel over the lower half of the maze, so that the fight above it stays in view. */
export const panelSkin = <const Children extends readonly LayoutNode[]>(title: string, ...children: Children) =>
  skin(
    { width: '100%', height: '100%' },
    group(
      { centerX: 0, width: 632, bottom: 8, height: 660, touchEnabled: true },
      frame('ui/dialog'),
      group(
        { at: [146, -28, 340, 72] },
        image({ source: 'ui/title', left: 0, right: 0, top: 0, bottom: 0 }),
        label({ at: [20, 8, 300, 56], look: 'title', text: title }),
      ),
      button('btnClose', { face: 'ui/sign-close', at: [570, -12, 60, 60] }),
      ...children,
    ),
  );
