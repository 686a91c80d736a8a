import { expect, test } from 'vitest';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { RecruitItemView } from '#modules/hero/recruit/RecruitItemView.ts';
import { relics } from '#resource/tables/src/ids/gear.ts';
import { timeLimitRec3 } from '#server/modules/activity/recruitEvents.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { ActivityUtil } from '../activity/ActivityUtil.ts';

const { TIMELIMIT_RECRUIT, TIMELIMIT_RECRUIT2, TIMELIMIT_RECRUIT3 } = ActivityIds;
const { WelfareMain, RecruitAwardView, RecruitShowHeroView, RecruitPoolPreView, CurrencyConversion } = ViewConst;
const isOpen = (view: number) => App.ViewManager.isOpen(view);

const zhugeLiang = 20_004;

async function look(event: number, coins = 9000) {
  const client = await startClient({ account: 'mid' });
  client.server.lord.record.gc = coins;
  client.server.lord.report();
  App.ViewManager.open(WelfareMain, event);
  await client.wait(100);
  return client;
}

/** Waits until all cards are turned, and taps the heroes away who are presented meanwhile. */
async function seeResults(client: Client): Promise<void> {
  for (let turn = 0; turn < 14; turn++) {
    await client.wait(400);
    if (isOpen(RecruitShowHeroView)) await client.tap('closeCover');
  }
}

test.each([
  [TIMELIMIT_RECRUIT, 'LIMIT_STORE_REQ', { type: 1 }, { type: 2 }, [150, 1350]],
  [TIMELIMIT_RECRUIT2, 'LIMIT_STORE2_REQ', { type: 1 }, { type: 2 }, [150, 1350]],
  [TIMELIMIT_RECRUIT3, 'NEWDRAW_REQ', { isTen: false }, { isTen: true }, [200, 1800]],
] as const)(
  'event %i: a free draw, the same from the results for its price, and ten',
  async (event, name, one, ten, [price, dear]) => {
    const client = await look(event);
    const { record } = client.server.lord;
    const red = () => ActivityUtil.getActivityModelById(event)?.getRedNum();
    expect([red(), client.find('oneBtn').priceLb.text]).toEqual([1, 'Free']);
    await client.tap('oneBtn');
    expect([record.gc, red(), isOpen(RecruitAwardView)]).toEqual([9000, 0, true]);
    await seeResults(client);
    await client.tap('operateBtn');
    await client.tap('okBtn');
    expect([record.gc, isOpen(RecruitAwardView)]).toEqual([9000 - price, true]);
    await seeResults(client);
    await client.tap('confirmBtn');
    await client.tap('tenBtn');
    expect([record.gc, client.server.requests(name)]).toEqual([9000 - price - dear, [one, one, ten]]);
    expect(App.ViewManager.getOpenView(RecruitAwardView)?.bonusNoteLb.text).toBe('with every draw');
  },
);

test('while a free draw waits for its reply no second one is sent', async () => {
  const client = await look(TIMELIMIT_RECRUIT3);
  client.server.fault('delay', 'NEWDRAW_REQ', 1000);
  for (let tap = 0; tap < 2; tap++) await client.tap('oneBtn');
  expect(client.server.requests('NEWDRAW_REQ')).toEqual([{ isTen: false }]);
});

test('the hero whom the third event promises comes with his draw at the latest', async () => {
  const client = await look(TIMELIMIT_RECRUIT3);
  await client.tap('preview');
  const lines = App.ViewManager.getOpenView(RecruitPoolPreView)?.poolList.listData ?? [];
  const chanceOf = (wanted: number) => {
    const data = lines.flat().find((cell) => typeof cell !== 'string' && cell.id === wanted);
    return assign(new RecruitItemView(), { data } as object).chanceLb.text;
  };
  expect([zhugeLiang, relics.eightGatesBoard].map(chanceOf)).toEqual(['1.5%', '1.5%']);
  App.ViewManager.close(RecruitPoolPreView);
  const { lord } = client.server;
  Object.assign(lord.of(timeLimitRec3), { draws: 59 });
  client.server.push('ACTIVITY_REFRESH_PUSH', { id: TIMELIMIT_RECRUIT3, count: 59 });
  await client.wait(50);
  expect(client.find('descLb').text).toBe('Draws until Zhuge Liang is sure to come: 1');
  await client.tap('oneBtn');
  await client.wait(500);
  expect(isOpen(RecruitShowHeroView)).toBe(true);
  await seeResults(client);
  await client.tap('confirmBtn');
  expect(client.find('descLb').text).toBe('Zhuge Liang serves you');
  client.server.push('ACTIVITY_REFRESH_PUSH', { id: TIMELIMIT_RECRUIT3, count: 48 });
  await client.wait(50);
  expect(client.find('descLb').text).toBe('Draws until shards of Zhuge Liang are sure to come: 12');
});

test('who has too few coins can change gold, and the page shows what he can pay then', async () => {
  const client = await look(TIMELIMIT_RECRUIT, 100);
  await client.tap('preview');
  expect(isOpen(RecruitPoolPreView)).toBe(true);
  App.ViewManager.close(RecruitPoolPreView);
  await client.tap('tenBtn');
  expect([isOpen(CurrencyConversion), client.server.requests('LIMIT_STORE_REQ')]).toEqual([true, []]);
});
