import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { deliver } from '#server/modules/avatar/recharge.ts';
import { startClient } from '#tests/support/client.ts';
import { ActivityUtil } from '../activity/ActivityUtil.ts';

const { TURNTABLE, CONSUME_ROTATE, RECHARGE_ROTATE } = ActivityIds;
const { WelfareMain, CommonAlert, TurnTableReward, ConsumeRotateGetItem, RechargeRotateGetItem } = ViewConst;
const isOpen = (view: number) => App.ViewManager.isOpen(view);

/** The lord looks at a wheel of which the server has just told something. */
async function look(event: number, news: object = {}) {
  const client = await startClient({ account: 'mid' });
  client.server.push('ACTIVITY_EFFECT_PUSH', { id: event, ...news });
  App.ViewManager.open(WelfareMain, event);
  await client.wait(100);
  return client;
}
/** Until the cards of ten prizes have turned over. */
const cards = 4000;
const redOf = (event: number) => ActivityUtil.getActivityModelById(event)?.getRedNum();

test('the first spin of a day is free, all others cost what the question says', async () => {
  const client = await look(TURNTABLE);
  const { record } = client.server.lord;
  record.gc = 5000;
  client.server.lord.report();
  const [coins, red] = [record.gc, redOf(TURNTABLE)];
  expect(client.find('oneBtn').priceLb.text).toBe('Free');
  await client.tap('oneBtn');
  expect([client.server.requests('TURN_TABLE_LOTTERY_REQ'), isOpen(TurnTableReward)]).toEqual([[{ times: 1 }], false]);
  await client.wait(5000);
  expect([isOpen(TurnTableReward), redOf(TURNTABLE)]).toEqual([true, Number(red) - 1]);

  await client.tap('operateBtn');
  expect([isOpen(TurnTableReward), isOpen(CommonAlert)]).toEqual([false, true]);
  await client.tap('okBtn');
  expect([isOpen(TurnTableReward), coins - record.gc]).toEqual([true, 50]);
  await client.wait(cards);
  await client.tap('confirmBtn');
  // His last answer holds for the next questions, too.
  await client.tap('tenBtn');
  const sent = client.server.requests('TURN_TABLE_LOTTERY_REQ');
  expect([coins - record.gc, sent]).toEqual([500, [{ times: 1 }, { times: 1 }, { times: 10 }]]);
  await client.wait(5000 + cards);
  expect(client.find('tokenLb').children[1].text).toBe('450');
});

test('while a free spin waits for its reply no second one is sent, whatever was sent since', async () => {
  const client = await look(TURNTABLE);
  client.server.fault('delay', 'TURN_TABLE_LOTTERY_REQ', 1000);
  for (const part of ['oneBtn', 'tenBtn', 'okBtn', 'oneBtn']) await client.tap(part);
  expect(client.server.requests('TURN_TABLE_LOTTERY_REQ')).toEqual([{ times: 1 }, { times: 10 }]);
});

test.each([
  [CONSUME_ROTATE, ConsumeRotateGetItem, 'CONSUMEROTATEACT_LOTTERY_REQ', 'count'],
  [RECHARGE_ROTATE, RechargeRotateGetItem, 'RECHARGE_ROTATE_REQ', 'times'],
] as const)('event %i spins as often as the lord has earned', async (event, result, request, key) => {
  const client = await look(event);
  expect([client.find('oneBtn').enabled, client.find('tenBtn').enabled]).toEqual([true, true]);
  await client.tap('tenBtn');
  // He does not want to wait.
  await client.tap('contGrp');
  expect([client.server.requests(request), isOpen(result)]).toEqual([[{ [key]: 10 }], true]);
  await client.wait(cards);
  await client.tap('operateBtn');
  expect([client.server.requests(request).length, isOpen(result)]).toEqual([1, false]);
  expect([client.find('oneBtn').enabled, client.find('tenBtn').enabled]).toEqual([true, false]);
  client.server.fault('refuse', request, 210);
  await client.tap('oneBtn');
  await client.wait(5000);
  expect([isOpen(result), isOpen(CommonAlert), client.find('oneBtn').enabled]).toEqual([false, false, true]);
});

test('what is spent and topped up brings turns at once', async () => {
  const client = await look(CONSUME_ROTATE);
  const { lord } = client.server;
  const turns = () =>
    [ControllerConst.ConsumeRotate, ControllerConst.RechargeRotate].map((module) => modelOf(module)?.actData?.c ?? 0);
  const [spent = 0, toppedUp = 0] = turns();
  lord.afterReply(() => lord.pay([[ItemIds.GOLD, 250]]));
  await client.wait(50);
  expect([turns(), client.find('drawLb').text]).toEqual([
    [spent + 2, toppedUp],
    `Spend 100 gold for a play. Plays left: ${spent + 2}`,
  ]);
  deliver(lord, 2);
  await client.wait(100);
  expect(turns()[1]).toBeGreaterThan(toppedUp);
});

/** The last turn ends after 1620 ms and more; its prizes come 200 ms later. */
test.each(['while it turns', 'in its last moment'])(
  'who leaves the wheel %s sees his prizes all the same',
  async (when) => {
    const client = await look(CONSUME_ROTATE);
    await client.tap('oneBtn');
    const page = App.ViewManager.getOpenView(ViewConst.ConsumeRotate);
    if (when !== 'while it turns') while (page?.isRunning) await client.wait(50);
    expect(isOpen(ConsumeRotateGetItem)).toBe(false);
    App.ViewManager.close(WelfareMain);
    await client.wait(300);
    expect(isOpen(ConsumeRotateGetItem)).toBe(true);
  },
);

test('the arrow stops on the prize; the same thing may lie there in several amounts', async () => {
  const client = await look(RECHARGE_ROTATE, { reward: [1, 2, 3, 4, 5, 6, 7, 8].map((v) => ({ k: 30001, v })) });
  for (const [won, angle] of [
    [4, 112.5],
    [1, 337.5],
    [99, 337.5],
  ]) {
    client.server.answer('RECHARGE_ROTATE_REQ', { state: 200, body: { ob: [{ k: 30001, v: won }] } });
    await client.tap('oneBtn');
    await client.wait(6000);
    expect(client.find('arrowImg').rotation % 360).toBeCloseTo(Number(angle));
    await client.tap('confirmBtn');
  }
});
