import { beforeEach, expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { RankConfig } from './RankConfig.ts';
import { RankConst } from './RankConst.ts';

let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
});

const held = () => loadedModel(ControllerConst.Rank);
async function look(...types: number[]): Promise<void> {
  for (const type of types) App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.RANK_LOOK_REQ, type);
  await client.wait(100);
}

test('pages follow each other once, also when one is asked for twice, and end with the last', async () => {
  for (let turn = 0; turn < 6; turn++) await look(RankIds.STRENGTH, RankIds.STRENGTH);
  const entries = held().getRankListDatas();
  expect(entries.map(({ rank }) => rank.r)).toEqual(Array.from({ length: 71 }, (_, at) => at + 1));
  expect(entries.filter(({ isMe }) => isMe).map(({ rank }) => rank.n)).toEqual([client.server.lord.record.n]);
  expect(client.server.requests('RANK_LOOK_REQ')).toHaveLength(8);
});

test('a quick change of types does not mix their rows, and a refusal leaves none', async () => {
  await look(RankIds.STRENGTH, RankIds.LEAGUE);
  expect([held().tp, held().as?.length]).toEqual([RankIds.LEAGUE, 8]);
  client.server.fault('refuse', 'RANK_LOOK_REQ', 201);
  await look(RankIds.POINT);
  expect([held().tp, held().as]).toEqual([-1, undefined]);
});

test('every type has rows with its score', async () => {
  for (const { id } of Object.values(RankConfig.rank)) {
    await look(id);
    expect([held().tp, Number(held().as?.[0][RankConfig.getRankTypeKey(id)]) > 0]).toEqual([id, true]);
  }
});

test.each([
  [1, 1, true, 1],
  [4, 10, true, undefined],
  [4, 10, false, undefined],
  [11, 20, false, 15],
])('places %i to %i, top only %s, show place %s', (from, to, topOnly, shown) => {
  const entries = [1, 4, 11, 15].map((r) => ({ rank: { r, i: r }, rankType: 1, isMe: r === 15 }));
  expect(held().getVo(from, to, topOnly, entries)?.rank.r).toBe(shown);
});

test('the leaderboard shares the place on the tab that is shown, and leaves nothing held', async () => {
  App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.openRankMainView);
  await client.wait(300);
  await client.tap(client.find('tabList').itemList.rowAt(2));
  const place = String(held().me?.r);
  for (const part of ['shareBtn', 'worldBtn', 'backBtn']) await client.tap(part);
  expect(client.server.requests('CHAT_TEXT_SHARE_REQ')).toEqual([{ cid: 1, tid: 44, fill: [20_000, place] }]);
  expect(held().as).toBeUndefined();
});
