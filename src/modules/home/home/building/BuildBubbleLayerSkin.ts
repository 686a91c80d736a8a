import { button } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** Over the roof of a building; its tail ends at the foot. */
export const BuildBubbleLayerSkin = skin(
  { width: 72, height: 92 },
  group(
    'gp',
    { left: 0, top: 0, width: 72, height: 92, anchorX: '50%', anchorY: '96%', touchEnabled: true },
    button('bgBtn', { at: [0, 0, 72, 92], touchEnabled: false }),
  ),
);
