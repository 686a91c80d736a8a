import { namedIcon } from '#common/items/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const SelectedResItemSkin = skin(
  { width: 92, height: 140 },
  image('chosenImg', { source: 'ui/panel-chosen', at: [-6, 0, 104, 138], visible: false }),
  namedIcon('itemIcon', { at: [0, 8, 92, 94], canTouch: false, showNum: false }),
  label('numLb', { at: [0, 104, 92, 26], look: 'c s muted' }),
);
