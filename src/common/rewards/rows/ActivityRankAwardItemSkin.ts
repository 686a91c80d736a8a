import { image } from '#engine/layout/nodes.ts';
import { rewardNote, rewardRow, rewardTitle } from './rewardRow.ts';

/** The rewards for a range of places. */
export const ActivityRankAwardItemSkin = rewardRow(
  'itemGroup',
  'imgGot',
  rewardTitle('rankLb'),
  image('rankImg', { at: [76, 5, 36, 36], visible: false, states: { claimed: { top: 20 } } }),
  rewardNote('nameLb', { at: [130, 8, 418, 30], look: 'r b' }),
  rewardNote('tipLb', { at: [390, 38, 158, 26] }),
);
