import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A look of the city to choose from. */
export const BuildDecorateItemSkin = skin(
  { width: 132, height: 150 },
  image('selImg', { source: 'ui/panel-chosen', left: 0, right: 0, top: 0, bottom: 0 }),
  image('groundImg', { source: 'ui/panel-light', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ at: [14, 10, 104, 92], clip: true, clipCorner: 6 }, image('bgImg', { centerX: 0, centerY: 0, width: 120 })),
  image('iconImg', { centerX: 0, top: 18, width: 76 }),
  image('titImg', { centerX: 0, top: 70, width: 104 }),
  image('tickImg', { source: 'ui/met', right: 2, top: 2, width: 34 }),
  label('nameLb', { at: [4, 102, 124, 46], look: 'c s middle' }),
);
