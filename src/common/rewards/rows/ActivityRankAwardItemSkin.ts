import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { button } from '../../nodes.ts';
import { awardList } from '../AwardList.ts';

/** The rewards for a range of places. */
export const ActivityRankAwardItemSkin = skin(
  { width: 564, height: 156 },
  rowPanel({}),
  image('rankImg', { at: [64, 5, 36, 36], visible: false }),
  label('rankLb', { at: [16, 8, 170, 30], look: 'b' }),
  label('nameLb', { at: [190, 8, 200, 30], look: 's' }),
  label('tipLb', { at: [390, 8, 158, 30], look: 'r s muted' }),
  awardList('itemGroup', { at: [14, 40, 400, 108] }),
  button('getBtn', { colour: 'jade', at: [432, 62, 120, 50] }),
  image('imgGot', { at: [424, 48, 136] }),
);
