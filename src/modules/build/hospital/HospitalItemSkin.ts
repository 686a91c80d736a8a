import { itemIcon } from '#common/items/nodes.ts';
import { button, horizontalSlider } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** The wounded of one kind, and how many of them shall be healed. */
export const HospitalItemSkin = skin(
  { width: 564, height: 112 },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 18, 76], showNum: false }),
  label('lbName', { at: [104, 8, 240, 34], look: 'b' }),
  label('lbNum', { at: [344, 8, 204, 34], look: 'r b' }),
  button('subBtn', { face: 'ui/sign-minus', at: [100, 46, 56, 56] }),
  horizontalSlider('timeSlider', { at: [172, 50, 302, 48] }),
  button('plusBtn', { face: 'ui/sign-plus', at: [492, 46, 56, 56] }),
);
