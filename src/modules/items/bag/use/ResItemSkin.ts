import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** One resource and how much of it. */
export const ResItemSkin = skin(
  { height: 40, flow: 'row', gap: 8, cross: 'center' },
  image('resImg', { width: 36, height: 36 }),
  label('txtLb', { look: 'night b good', height: 32 }),
);
