import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image } from '#engine/layout/nodes.ts';

export const MazeItemSkin = skin(
  { width: 242, height: 142 },
  group(
    'clickGroup',
    { at: [0, 0, 242, 142], touchEnabled: true, touchChildren: false },
    frame('ui/panel-light'),
    group(
      { at: [6, 6, 230, 130], clip: true, clipCorner: 6 },
      image('bgImg', { at: [-6, -6, 242, 142] }),
      fill('maskImg', { at: [0, 0, 230, 130], colour: '#0f1c24', alpha: 0.5 }),
    ),
    // On the side of the card that the current one leaves free, beside the face of a boss.
    image('suoImg', { source: 'icon/lock', left: 30, centerY: 0, width: 52 }),
  ),
);
