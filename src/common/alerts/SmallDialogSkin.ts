import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A bubble. Its tail ends 90 from the left, where whoever places it expects the speaker. */
export const SmallDialogSkin = skin(
  { width: 390, height: 128 },
  group(
    { left: 70, right: 0, top: 0, bottom: 0 },
    frame('guide/bubble-dark-left'),
    image('headImg', { at: [12, 14, 70] }),
    label('nameLb', { at: [90, 10, 216, 26], look: 's b', colour: '#e4bd51' }),
    label('contentLb', { at: [90, 35, 216, 66], look: 'night s lines', mostLines: 3 }),
  ),
);
