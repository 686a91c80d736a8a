import { timer } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { button } from '../../nodes.ts';
import { rewardSlots } from '../RewardSlots.ts';

/** A pack with its price. */
export const PackRowSkin = skin(
  { width: 564, height: 132 },
  rowPanel({}),
  label('nameLb', { at: [16, 8, 250, 30], look: 'b' }),
  label('worthLb', { at: [266, 8, 130, 30], look: 'r s good b' }),
  rewardSlots('listGrp', { at: [14, 46, 400, 76] }),
  timer('timeLb', { right: 16, top: 8 }),
  label('limitLb', { at: [420, 40, 136, 24], look: 'c s muted' }),
  button('buyBtn', { colour: 'blue', at: [424, 68, 128, 54] }),
);
