import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** A tab at the side of a page. */
export const VerBtnSkin = skin(
  { width: 140, height: 66 },
  image('tabImg', { ...whole }),
  label('lbName', { left: 6, right: 6, top: 0, bottom: 4 }),
);
