import { placeMedal } from './placeTitle.ts';
import { rewardNote, rewardRow, rewardTitle } from './rewardRow.ts';

/** A bundle of rewards with what it takes. */
export const ActivityAwardItemSkin = rewardRow(
  'listGrp',
  'stateImg',
  rewardTitle('titleLb'),
  placeMedal('rankImg', {}),
  rewardNote('tipLb', { at: [396, 8, 152, 30] }),
);
