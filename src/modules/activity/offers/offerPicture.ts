import type { LayoutNode } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';

/** The picture at the head of an offer's window: of a tall one the part above `cut`, in which somebody stands. */
export const offerPicture = <const Children extends readonly LayoutNode[]>(
  height: number,
  cut: number,
  ...children: Children
) =>
  group(
    { at: [34, 62, 524, height], clip: true, clipCorner: 8 },
    image('bgImg', { left: -34, width: 592, height: 640, bottom: -cut }),
    ...children,
  );
