import { itemIcon } from '#common/items/nodes.ts';
import { button, horizontalSlider } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** The wounded of one kind, and how many of them shall be healed. */
export const HospitalItemSkin = skin(
  { width: 544, height: 96 },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 12, 72], showNum: false }),
  label('lbName', { at: [98, 8, 200, 28], look: 'b' }),
  label('lbNum', { at: [300, 8, 228, 28], look: 'r b good' }),
  button('subBtn', { face: 'ui/sign-minus', at: [94, 38, 50, 50] }),
  horizontalSlider('timeSlider', { at: [160, 39, 308, 48] }),
  button('plusBtn', { face: 'ui/sign-plus', at: [484, 38, 50, 50] }),
);
