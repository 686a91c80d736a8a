import { beforeEach, expect, test, vi } from 'vitest';
import type { CostRequest } from '#common/alerts/costType.ts';
import { costType } from '#common/alerts/costType.ts';
import { rests } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { type Client, startClient } from './support/client.ts';
import { loadedModel, lordRecord } from './support/models.ts';
import { standInView } from './support/standIn.ts';
import { isSecondTapIgnored, toasts } from './support/taps.ts';

const { CommonAlert, CurrencyConversion, Recharge } = ViewConst;
let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'rich' });
  standInView(Recharge);
});

const lord = () => lordRecord();
const ask = (request: Partial<CostRequest>) => {
  const handler = vi.fn();
  App.ViewManager.open(CommonAlert, { content: 'Go?', handler, ...request });
  return handler;
};
const open = () => [CommonAlert, CurrencyConversion, Recharge].filter((view) => App.ViewManager.isOpen(view));

test('a question closes before its answer is carried out, so that the answer can ask again', async () => {
  const second = vi.fn();
  ask({ handler: () => ask({ content: 'Sure?', handler: second }), cost: lord().g });
  await client.tap('okBtn');
  expect([client.find('contentLb').text, open()]).toEqual(['Sure?', [CommonAlert]]);
  await client.tap('okBtn');
  expect([second.mock.calls.length, open()]).toEqual([1, []]);
  const qianghua = vi.fn();
  const handler = ask({ qianghua });
  await client.tap('cancelBtn');
  expect([qianghua.mock.calls.length, handler.mock.calls.length, open()]).toEqual([1, 0, []]);
});

test('a tap that was meant for one question does not answer another that has just taken its place', () => {
  ask({});
  const before = rests(client.find('okBtn'));
  ask({ content: 'News!' });
  expect([before, rests(client.find('okBtn'))]).toEqual([false, true]);
});

test('a second tap on the answer does not reach what is sold below the question', async () => {
  ask({});
  await client.tap('okBtn');
  expect([open(), isSecondTapIgnored()]).toEqual([[], true]);
});

test.each([
  ['gold', costType.GOLD, 'g', 1664, Recharge],
  ['coins', costType.COIN, 'gc', 1663, CurrencyConversion],
] as const)('who lacks %s is led to where there are more', async (_, costTp, balance, text, view) => {
  const closeHandler = vi.fn();
  const handler = ask({ cost: lord()[balance] + 1, costTp, closeHandler });
  await client.tap('okBtn');
  expect([client.find('contentLb').text, handler.mock.calls.length]).toEqual([App.tr(text), 0]);
  await client.tap('okBtn');
  expect([open(), handler.mock.calls.length]).toEqual([[view], 0]);
  expect(closeHandler).toHaveBeenCalledTimes(view === Recharge ? 1 : 0);
});

test('what is paid with other things is tested against no balance and has no reminder to switch off', async () => {
  const handler = ask({ cost: 1e12, costTp: costType.OTHER, isShowCheckBox: true });
  await client.tap('okBtn');
  expect([handler.mock.calls.length, lord().gt, lord().gct]).toEqual([1, 0, 0]);
});

test('who spends his things while he is asked is told that he has too few, and no box speaks of gold', async () => {
  const said = toasts();
  const handler = ask({ cost: 5, item: Items.horn, isShowCheckBox: true });
  expect(client.find('checkBox')).toBeUndefined();
  loadedModel(ControllerConst.Pack).getItemCount = () => 4;
  await client.tap('okBtn');
  expect([handler.mock.calls.length, said]).toEqual([0, ['Not enough Horn']]);
});

test('the box switches the question off, and never on again', async () => {
  ask({ isShowCheckBox: true, costTp: costType.COIN });
  await client.tap('checkBox');
  await client.tap('okBtn');
  expect(lord().gct).toBe(0);
  for (let times = 0; times < 2; times++) {
    ask({ isShowCheckBox: true, costTp: costType.COIN });
    await client.tap('okBtn');
    expect([lord().gt, lord().gct]).toEqual([0, 1]);
  }
});

test('gold becomes coins: as much as was confirmed, whatever the view shows by then', async () => {
  lord().gc = 4000;
  App.ViewManager.open(CurrencyConversion);
  expect(client.find('convertBtn').enabled).toBe(false);
  await client.tap('plusBtn');
  await client.tap('plusBtn');
  expect(client.find('coinLb').text).toContain('4,020');
  await client.tap('convertBtn');
  client.find('count').value = 7;
  await client.tap('okBtn');
  expect(client.server.requests('AVATAR_CURRENCY_CONVERSION_REQ')).toEqual([{ num: 2 }]);
  expect([client.find('count').value, client.logged]).toEqual([0, []]);
});

test('without gold it leads to where gold is bought', async () => {
  lord().g = 0;
  App.ViewManager.open(CurrencyConversion);
  expect([client.find('count').value, client.find('tipLb').visible]).toEqual([0, true]);
  await client.tap('convertBtn');
  expect(open()).toEqual([CurrencyConversion, Recharge]);
});
