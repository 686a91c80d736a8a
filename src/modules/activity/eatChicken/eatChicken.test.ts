import { expect, test } from 'vitest';
import { rests } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { lookAtEvent } from '#tests/support/lookAtEvent.ts';
import { MealState } from './EatChickenConst.ts';
import type { EatChickenBody } from './messages.ts';

/** The lord looks at his meals. */
async function look(change: EatChickenBody = {}, stamina?: number) {
  const { client, lord } = await lookAtEvent(ActivityIds.CHICKEN, change);
  if (stamina !== undefined) lord.record.e = stamina;
  lord.report();
  const asked = () => [
    client.server.requests('CHICKENDINNER_EAT_REQ').length,
    client.server.requests('CHICKENDINNER_BACK_REQ').length,
  ];
  return { client, asked };
}

test('who comes back after a night eats at once, then has the meal that he missed for coins', async () => {
  const { client, asked } = await look({}, 0);
  const { record } = client.server.lord;
  const coins = record.gc;
  const shown = () => [client.find('eatBtn').label, client.find('eatTipLb').text];
  expect(shown()).toEqual(['Eat', 'A meal is kept warm for you']);
  await client.tap('eatBtn');
  expect([record.e, ...shown()]).toEqual([50, 'Eat Now', 'An earlier meal was kept for you. It costs 50 coins.']);
  // A second tap for the free meal pays for none.
  expect(rests(client.find('eatBtn'))).toBe(true);
  await client.tap('eatBtn');
  expect(asked()).toEqual([1, 0]);
  await client.tap('okBtn');
  expect([record.e, coins - record.gc, asked()]).toEqual([100, 50, [1, 1]]);
});

test('stamina that would be lost is only taken after a question', async () => {
  const { client, asked } = await look({ ck: MealState.ready, re: 50 }, 951);
  await client.tap('eatBtn');
  expect(asked()).toEqual([0, 0]);
  await client.tap('okBtn');
  expect(asked()).toEqual([1, 0]);
});

test.each([
  [MealState.none, ['Get More', true, true]],
  [MealState.eaten, ['All Eaten', false, false]],
])('with meals in state %i there is nothing to eat', async (ck, looks) => {
  const { client, asked } = await look({ ck });
  const { eatBtn, buyLb } = { eatBtn: client.find('eatBtn'), buyLb: client.find('buyLb') };
  expect([eatBtn.label, eatBtn.enabled, !!buyLb]).toEqual(looks);
  if (eatBtn.enabled) await client.tap('eatBtn');
  expect([App.ViewManager.isOpen(ViewConst.GetItemGuideView), asked()]).toEqual([ck === MealState.none, [0, 0]]);
  // “Get More” leads to other ways, not back here.
  if (ck === MealState.none) expect(client.find('sourceList').listData[0]).toMatchObject({ name: 'Friends' });
});
