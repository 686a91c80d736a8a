import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const HelpSelTabSkin = skin(
  { width: 104, height: 106 },
  image('tabImg', whole),
  image('iconImg', { at: [26, 10, 52] }),
  label('nameLb', { at: [4, 64, 96, 36] }),
);
