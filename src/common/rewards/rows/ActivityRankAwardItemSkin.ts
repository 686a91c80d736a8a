import { placeMedal } from './placeTitle.ts';
import { rewardNote, rewardRow, rewardTitle } from './rewardRow.ts';

/** The rewards for a range of places. */
export const ActivityRankAwardItemSkin = rewardRow(
  'itemGroup',
  'imgGot',
  rewardTitle('rankLb'),
  placeMedal('rankImg', {}),
  rewardNote('nameLb', { at: [130, 8, 418, 30], look: 'r b' }),
  rewardNote('tipLb', { at: [390, 38, 158, 26] }),
);
