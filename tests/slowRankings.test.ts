import { beforeAll, expect, test } from 'vitest';
import { stage } from '#engine/display/Stage.ts';
import { type Client, startClient } from './support/client.ts';
import { goHome, shown } from './support/deeds/places.ts';
import { partsOf } from './support/screen.ts';

let client: Client;
beforeAll(async () => {
  client = await startClient({ account: 'new' });
});

/** Texts that say that the lord has no place. */
const denials = () =>
  partsOf(stage)
    .map((part) => ('markup' in part && part.markup) || ('text' in part && part.text) || '')
    .filter((words) => typeof words === 'string' && /none yet|no place/i.test(words));

test.each([
  'AnswerRewardView',
  'ArmyExploreActAward',
  'BloodWarRank',
  'BloodWarReward',
  'CentralPlainsFeatAward',
  'CentralPlainsFeatRank',
  'DongZhuoActRank',
  'ImperialCourtWeekRankView',
  'InvadeActivity.finalPlaces',
  'InvadeActivityRank',
  'NanmanRankView',
  'NanmanRewardView',
  'SnowmanRewardView',
  'SysCityWarActivity.afterTheWar',
  'TeamwarRankView',
  'UnionRewardView',
])('%s says nothing of the own place until its ranking has come', async (view) => {
  await goHome(client);
  client.server.fault('delay', 'RANK_LOOK_REQ', 2000);
  shown(view)();
  await client.wait(800);
  expect(denials()).toEqual([]);
});

test('who is refused a ranking has no place in it', async () => {
  await goHome(client);
  await client.wait(3000);
  client.server.fault('refuse', 'RANK_LOOK_REQ', 210);
  shown('BloodWarRank')();
  await client.wait(500);
  expect(denials()).toEqual(['Your place: none yet']);
});
