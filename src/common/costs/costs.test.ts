/*
 * Tests CostLine and CostPanels against a stock of goods that the tests control. Counts come from
 * `held` through a replaced controller model, taps go through the touches of a real Stage, and a
 * spy on ViewManager.open records where they lead. Stage, stock and spies are set up anew before
 * each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import '#framework/start/services.ts';
import { lend } from '#tests/support/lend.ts';
import { CostLine } from './CostLine.ts';
import { CostPanels } from './CostPanels.ts';

const { COIN, WOOD, STONE } = ResourceConst;
const { CurrencyConversion, GetItemGuideView, GetResource } = ViewConst;

let held: Record<number, number>;
let stage: Stage;
let undo: () => void;
beforeEach(() => {
  stage = new Stage();
  undo = Log.listen(() => undefined);
  held = { [COIN]: 500, [WOOD]: 48_000, [STONE]: 10 };
  // Looks into `held` at the time of the call, so a test can change the stock later. An id that
  // isn't listed counts as 0.
  const counts = (id: number) => held[id] ?? 0;
  vi.spyOn(App.ControllerManager, 'getControllerModel').mockReturnValue({
    getAvatarRes: counts,
    getItemCount: counts,
  } as never);
});
afterEach(() => {
  stage.removeAll();
  vi.restoreAllMocks();
  undo();
});

function tap(x: number, y: number): void {
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
}

test('costs that are lacking lead to where there is more', () => {
  const open = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  const costs = stage.add(new CostPanels());
  costs.show([
    [WOOD, 48_000],
    [STONE, 32_000],
    [ItemIds.ENERGY, 1],
  ]);
  expect(costs.enough).toBe(false);
  // Owning exactly the price is enough, so the tap on wood opens nothing. Stone (10 of 32,000) and
  // energy (0 of 1) lead on.
  for (const panel of costs.children) tap(toStage(panel).x + 20, 20);
  expect(open.mock.calls).toEqual([
    [GetResource, STONE],
    [GetItemGuideView, ItemIds.ENERGY],
  ]);
  costs.show([[WOOD, 48_000]]);
  // The two panels no longer needed are hidden, not removed, and the width shrinks to the one that
  // is left.
  expect([costs.enough, costs.width]).toEqual([true, 132]);
});

test('costs lead to more only until the player comes back with enough', () => {
  lend(App, { readyNotify: true });
  const open = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  const line = stage.add(Object.assign(new CostLine(), { width: 400, height: 60 }));
  // Stands right below the line, which is 60 high, so the taps at y 30 and y 80 hit one each.
  const panels = stage.add(Object.assign(new CostPanels(), { y: 60 }));
  line.show(COIN, 1200);
  panels.show([[COIN, 1200]]);
  const tapBoth = () => {
    tap(200, 30);
    tap(20, 80);
  };
  tapBoth();
  expect(open.mock.calls).toEqual([[CurrencyConversion], [CurrencyConversion]]);
  held[COIN] = 1200;
  // Changing `held` alone tells the controls nothing: CostLine sets `touchEnabled` in `refresh`,
  // which this message has to set off.
  App.MessageCenter.dispatch(ProtoType.AVATAR_UPDATE_PUSH);
  tapBoth();
  // `enough` is worked out afresh when read; that the calls stay at 2 shows that the refresh took
  // place.
  expect([line.enough, open.mock.calls.length]).toEqual([true, 2]);
});
