import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { itemIcon } from '../items/nodes.ts';
import { button } from '../nodes.ts';

/** A good of any shop: its name, how many the player has, the price. */
export const GoodSkin = skin(
  { width: 180, height: 246 },
  rowPanel({}),
  label('nameLb', { at: [8, 4, 164, 46], look: 'c s b middle' }),
  itemIcon('itemView', { at: [42, 52, 96] }),
  label('haveLb', { at: [8, 152, 164, 24], look: 'c s muted' }),
  button('buyBtn', { colour: 'blue', at: [12, 182, 156, 50] }),
  image('saleImg', { at: [-6, 46] }),
);
