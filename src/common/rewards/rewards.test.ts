import { beforeEach, expect, test, vi } from 'vitest';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { standInView } from '#tests/support/standIn.ts';

const { CommGetRewardView, CommGetRecordView, RecruitShowHeroView, RewardDetailView, RewardShowView } = ViewConst;

let client: Client;
beforeEach(async () => {
  client = await startClient();
});

const open = (view: ViewId, ...args: unknown[]) => App.ViewManager.open(view, ...args);
const awards = (...ids: number[]) => ids.map((id) => ({ item: { id, c: 1 } }));
const things = Array.from({ length: 10 }, () => 30_016);
/** How many cards have turned over, and whether the buttons show. */
const seen = () => {
  const cards = client.find('tenItemGp').children as { scaleGp: { visible: boolean } }[];
  return [cards.filter(({ scaleGp }) => scaleGp?.visible).length, client.find('btnGp') !== undefined];
};

test('ten cards turn over one after the other, then the buttons come', async () => {
  const [openCallback, callback, closeCallback] = [vi.fn(), vi.fn(), vi.fn()];
  open(CommGetRewardView, { awardItems: awards(...things), openCallback, callback, closeCallback });
  const steps = [];
  for (let at = 0; at < 4; at++) {
    steps.push(seen());
    await client.wait(at === 0 ? 300 : 1000);
  }
  expect(steps).toEqual([
    [1, false],
    [2, false],
    [5, false],
    [8, false],
  ]);
  await client.wait(700);
  expect(seen()).toEqual([10, true]);
  await client.tap('operateBtn');
  expect([openCallback, callback, closeCallback].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  expect(client.logged).toEqual([]);
});

test('a hero is looked at before the next card, and a reveal that was closed meanwhile goes on no more', async () => {
  standInView(RecruitShowHeroView);
  const before = Tween.of().length;
  open(CommGetRewardView, { awardItems: awards(20_001, 30_016, 30_016) });
  const opens = vi.spyOn(App.ViewManager, 'open');
  await client.wait(1000);
  const next = opens.mock.calls.find(([view]) => view === RecruitShowHeroView)?.at(3) as () => void;
  expect(seen()).toEqual([1, false]);
  next();
  expect(seen()).toEqual([2, false]);
  App.ViewManager.close(CommGetRewardView);
  expect(Tween.of().length).toBe(before);
  open(CommGetRewardView, { awardItems: awards(30_016, 30_016) });
  next();
  expect(seen()).toEqual([1, false]);
  App.ViewManager.close(CommGetRewardView);
  expect(Tween.of().length).toBe(before);
});

test('the popup closes before its handler runs; the cargo of the ship stays until it is there', async () => {
  const handler = vi.fn(() => App.ViewManager.isOpen(RewardShowView));
  const renderData = awards(30_016, 30_001);
  open(RewardShowView, { renderData, btnData: { handler } });
  await client.tap('sureBtn');
  expect(handler.mock.results).toEqual([{ type: 'return', value: false }]);
  const claim = vi.fn();
  const view = open(RewardDetailView, { list: renderData, isShip: true, handler: claim }) as unknown as {
    isShip: boolean;
  };
  await client.tap('sureBtn');
  expect([claim.mock.calls.length, view.isShip, App.ViewManager.isOpen(RewardDetailView)]).toEqual([1, true, true]);
});

test('records are as high as their rewards', async () => {
  const itemList = (count: number) => ({ itemList: things.slice(0, count).map((id) => ({ id, c: 1 })) });
  open(CommGetRecordView, { itemDataList: [itemList(1), { ...itemList(5), leftTip: 'First' }] });
  await client.wait(100);
  const { itemList: rows } = client.find('list');
  expect(rows.rowAt(1).height - rows.rowAt(0).height).toBeGreaterThan(124);
});
