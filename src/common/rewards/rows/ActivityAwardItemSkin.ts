import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { button } from '../../nodes.ts';
import { awardList } from '../AwardList.ts';

/** A bundle of rewards with what it takes, and a button or a stamp. */
export const ActivityAwardItemSkin = skin(
  { width: 564, height: 156 },
  rowPanel({}),
  label('titleLb', { at: [16, 8, 340, 30], look: 'b' }),
  label('tipLb', { at: [356, 8, 192, 30], look: 'r s muted' }),
  awardList('listGrp', { at: [14, 40, 400, 108] }),
  button('getBtn', { colour: 'jade', at: [432, 62, 120, 50] }),
  image('stateImg', { at: [424, 48, 136] }),
);
