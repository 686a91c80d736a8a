import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const ItemPrivilegeSkin = skin(
  { width: 564, height: 52 },
  frame('ui/panel-light'),
  image('newImg', { source: 'badge/tag-new', at: [5, 6, 74] }),
  image('starImg', { source: 'ui/star-lit', at: [27, 10, 30] }),
  label('infoLb', { at: [90, 0, 458, 50] }),
);
