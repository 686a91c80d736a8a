import { frame, whole } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** Layout parts that the menus over the map share. */

/** Lies behind a menu and takes the touches beside it. */
export const menuGround = () => group('bgGroup', { ...whole, touchEnabled: true });

/** A column that begins `distance` below the middle of the screen. */
export const belowMiddle = <const Children extends readonly LayoutNode[]>(distance: number, ...children: Children) =>
  group(
    { left: 0, right: 0, top: '50%' },
    group({ centerX: 0, top: distance, width: 640, flow: 'column', gap: 4, cross: 'center' }, ...children),
  );

/** A dark plate that grows with its words. */
export const plate = <const Name extends string, const Children extends readonly LayoutNode[]>(
  name: Name,
  height: number,
  ...children: Children
) =>
  group(
    name,
    { minWidth: 180, height },
    frame('ui/plate'),
    group({ centerX: 0, height, flow: 'row', gap: 8, cross: 'center', padding: [0, 20, 0, 20] }, ...children),
  );
