import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const HelpSelTabSkin = skin(
  { width: 132, height: 75 },
  image('tabImg', { ...whole, bottom: 9 }),
  label('nameLb', { left: 6, right: 6, top: 0, bottom: 11 }),
);
