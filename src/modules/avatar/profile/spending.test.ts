import { beforeEach, expect, test, vi } from 'vitest';
import { askMoney, askPrice } from '#common/alerts/askPrice.ts';
import { type CostRequest, costType } from '#common/alerts/costType.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { toasts } from '#tests/support/taps.ts';
import type { AvatarController } from './AvatarController.ts';

const { GOLD, COIN, OTHER } = costType;

let controller: AvatarController;
let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
  controller = controllerOf(ControllerConst.Avatar) as AvatarController;
});

type Cost = Partial<Record<'cost' | 'costTp', unknown>>;

/** What a lord with 500 gold and 50 coins sees of a request, and whether the money is spent at once. */
function outcome(way: 'openCommonCostView' | 'openCostTip', cost: Cost, { isAsked = true }): string {
  controller.model.updateAvatarData({ g: 500, gc: 50, gt: isAsked ? 0 : 1, gct: isAsked ? 0 : 1 });
  const handler = vi.fn();
  const request = { content: 'Spend it?', handler, ...cost } as CostRequest;
  const opened = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  controller[way](request);
  const [[view, shown] = []] = opened.mock.calls;
  opened.mockRestore();
  if (handler.mock.calls.length > 0) return 'spent';
  if (view === ViewConst.CommonAlert) return shown === request ? 'asked' : 'offers gold';
  return view === ViewConst.CurrencyConversion ? 'offers coins' : 'nothing';
}

test.each<[Cost, ...string[]]>([
  // What he is asked; what happens if he wants no questions; the same for questions that are always worth reading.
  [{ cost: 100 }, 'asked', 'spent', 'asked', 'spent'],
  [{ cost: 501, costTp: GOLD }, 'offers gold', 'offers gold', 'asked', 'offers gold'],
  [{ cost: 51, costTp: COIN }, 'offers coins', 'offers coins', 'asked', 'offers coins'],
  [{ cost: '50', costTp: COIN }, 'asked', 'spent', 'asked', 'spent'],
  [{ costTp: COIN }, 'asked', 'spent', 'asked', 'spent'],
  [{ cost: Number.NaN, costTp: COIN }, 'nothing', 'nothing', 'nothing', 'nothing'],
  [{ cost: '未配置' }, 'nothing', 'nothing', 'nothing', 'nothing'],
  [{ cost: 1e9, costTp: OTHER }, 'spent', 'spent', 'asked', 'spent'],
])('%o', (cost, ...expected) => {
  const ways = ['openCommonCostView', 'openCostTip'] as const;
  const seen = ways.flatMap((way) => [true, false].map((isAsked) => outcome(way, cost, { isAsked })));
  expect(seen).toEqual(expected);
});

test('each box switches off only its own question', () => {
  const spent = (gt: 0 | 1, gct: 0 | 1) => {
    controller.model.updateAvatarData({ g: 500, gc: 50, gt, gct });
    vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
    return [GOLD, COIN].filter((costTp) => {
      const handler = vi.fn();
      controller.openCommonCostView({ content: 'Spend it?', cost: 5, costTp, handler });
      return handler.mock.calls.length > 0;
    });
  };
  expect([spent(1, 0), spent(0, 1)]).toEqual([[GOLD], [COIN]]);
});

test('whoever has too little gold is led to where he can buy some', () => {
  const opened = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  controller.openCommonCostView({ content: 'Spend it?', cost: 1e9 });
  const [[, offer]] = opened.mock.calls as [[number, CostRequest]];
  offer.handler?.();
  expect(opened).toHaveBeenLastCalledWith(ViewConst.FirstGiftAct);
});

test.each([
  [10, 5, 'asked'],
  [4, 5, 'told'],
])('of %i horns a price of %i is %s, whatever gold he has', async (held, price, expected) => {
  controller.model.updateAvatarData({ g: held > price ? 0 : 500, gt: 0 });
  const said = toasts();
  const handler = vi.fn();
  loadedModel(ControllerConst.Pack).getItemCount = (id) => (id === Items.horn ? held : 0);
  askPrice({ k: Items.horn, v: price }, 1479, handler);
  const isAsked = App.ViewManager.isOpen(ViewConst.CommonAlert);
  if (isAsked) await client.tap('okBtn');
  expect([isAsked, handler.mock.calls.length, said.length]).toEqual(
    expected === 'asked' ? [true, 1, 0] : [false, 0, 1],
  );
});

test('a price in things is asked about, too, except where only money is', () => {
  controller.model.updateAvatarData({ g: 500, gc: 50, gt: 0, gct: 0 });
  loadedModel(ControllerConst.Pack).getItemCount = () => 5;
  vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  const paidAtOnce = (ask: typeof askPrice) =>
    [ItemIds.GOLD, ItemIds.COIN, Items.horn].filter((k) => {
      const handler = vi.fn();
      ask({ k, v: 5 }, 1479, handler);
      return handler.mock.calls.length > 0;
    });
  expect([paidAtOnce(askPrice), paidAtOnce(askMoney)]).toEqual([[], [Items.horn]]);
});
