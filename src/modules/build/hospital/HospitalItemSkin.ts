import { itemIcon } from '#common/items/nodes.ts';
import { button, horizontalSlider } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** The wounded of one kind, and how many of them shall be healed. */
export const HospitalItemSkin = skin(
  { width: 544, height: 84 },
  rowPanel({}),
  itemIcon('itemView', { at: [10, 8, 68], showNum: false }),
  label('lbName', { at: [94, 4, 200, 28], look: 'b' }),
  label('lbNum', { at: [300, 4, 230, 28], look: 'r b good' }),
  button('subBtn', { face: 'ui/sign-minus', at: [88, 30, 50, 50] }),
  horizontalSlider('timeSlider', { at: [154, 32, 316, 48] }),
  button('plusBtn', { face: 'ui/sign-plus', at: [486, 30, 50, 50] }),
);
