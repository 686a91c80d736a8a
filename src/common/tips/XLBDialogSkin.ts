import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** What a soldier says. */
export const XLBDialogSkin = skin(
  { width: 216 },
  image('bubbleImg', { source: 'guide/bubble-light-left', left: 0, right: 0, top: 0, bottom: 0 }),
  label('tipLb', { look: 's lines', left: 20, right: 18, top: 12, bottom: 30 }),
);
