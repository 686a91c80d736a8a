/*
 * Checks toasts and the texts of the tips tables by what a player would see. Toasts are shown for
 * real on the stage, and a clock taken over by the test moves their tweens on, so a life of two
 * seconds passes at once. The tables are small ones written into each test, except in the last,
 * which awaits a set from the test support. The toast list is shared by the whole module, so each
 * test has to leave it empty for the next.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import { Reason } from '#server/core/refuse.ts';
import { reset } from '#tests/support/reset.ts';
import { standIn } from '#tests/support/standIn.ts';
import { tablesWith } from '#tests/support/tables.ts';
import '#engine/layout/register.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import '#framework/start/services.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { CommonController } from '../CommonController.ts';
import { TipsConfig } from './TipsConfig.ts';
import { Toast } from './Toast.ts';

/**
 * What gives the clock and the log back after each test.
 */
let undo: (() => void)[];
beforeEach(() => {
  reset();
  globalThis.platform = new PlatformAdapter();
  // While somebody listens, the log writes nothing to the console.
  undo = [clock.takeOver(), Log.listen(() => undefined)];
  // Without this flag a toast returns before it is made.
  App.readyNotify = true;
});
afterEach(() => {
  // Some tests end with toasts still standing, which would otherwise be counted by the next one.
  Toast.closeAllTips();
  for (const each of undo) each();
  reset();
});

/**
 * Oldest first, as the list is.
 */
const texts = () => Toast.contentList.map(({ tips }) => tips?.txtLb.text);

// Each new toast lifts the older ones by 40, so after three the first stands at -80. Its own rise
// to -120 takes 800 ms, and the fade ends at 2000.
test('toasts rise, make room for the next and go as they came', () => {
  for (const text of ['a', 'b', 'c']) Toast.showTipsDownToUp(text);
  clock.advance(1000);
  const middle = stage.height / 2;
  expect(Toast.contentList.map(({ y, tips }) => [y - middle, tips?.y, tips?.width])).toEqual([
    [-80, -120, 339],
    [-40, -120, 339],
    [0, -120, 339],
  ]);
  Toast.showTipsDownToUp('a text that needs more room than the narrowest box of all has for it');
  expect(Toast.contentList[3]?.tips?.width).toBeGreaterThan(400);
  clock.advance(1000);
  // At 2000 ms the first three are gone, while the fourth, shown at 1000, has another second to
  // live.
  expect(texts()).toHaveLength(1);
  clock.advance(1000);
  expect([texts(), Tween.of().length]).toEqual([[], 0]);
});

test('while data is being loaded there are none, and closing them leaves nothing', () => {
  App.readyNotify = false;
  Toast.showTipsDownToUp('lost');
  App.readyNotify = true;
  const before = stage.children.length;
  Toast.showTipsDownToUp('a');
  Toast.showTipsDownToUp('b');
  Toast.closeAllTips();
  expect([stage.children.length - before, texts(), Tween.of().length]).toEqual([0, [], 0]);
});

test('a refusal is told in the words of its table, or by its number', () => {
  App.ControllerManager.register(ControllerConst.Common, new CommonController());
  TipsConfig.initConfig({ tips_base: { 504: { content: 'Not enough silver' }, 505: { content: '' } } });
  for (const state of [504, 505, 507])
    showServerTip({ head: { protoType: -1, len: 0, pid: 0, ver: 0, state }, body: {} });
  // A row with empty words counts like a missing row: both give the number.
  expect(texts()).toEqual(['Not enough silver', 'Server error code[505]', 'Server error code[507]']);
});

test('soldiers do not repeat themselves, and say what fits the lord', () => {
  const line = (tip_index: number, start: string, type: number) => ({
    tip_index,
    start,
    type,
    content: `line ${tip_index}`,
  });
  // The lord is level 9, which the range 1,9 still includes and 10,20 does not. Type 3 also
  // answers a soldier of type 1.
  const rows = [line(1, '1,9', 1), line(2, '1,9', 3), line(3, '10,20', 1), line(4, '1,20', 2)];
  TipsConfig.initConfig({ tips_soldier: Object.fromEntries(rows.map((row) => [row.tip_index, row])) });
  standIn(ControllerConst.Avatar, { getLv: () => 9 });
  const said = () => TipsConfig.getRandomSoliderTip(1);
  // Sorted, because the draw is random.
  expect([said(), said()].sort()).toEqual(['line 1', 'line 2']);
  expect([said(), said(), TipsConfig.getRandomSoliderTip(2), said()]).toEqual([
    undefined,
    undefined,
    'line 4',
    undefined,
  ]);
});

test('a page of the help centre is found by each of its screens', () => {
  const page = (id: number, interfaceid: string) => ({ id, interfaceid, system: 1, second: id });
  TipsConfig.initConfig({ tips_helpcenter: { 1: page(1, '12:34'), 2: page(2, '4:34') } });
  // Ids are compared whole: 4 finds page 2 although 34 ends in it, and 3 finds none. 34 stands on
  // both pages, and the first wins.
  expect([12, 34, 4, 3].map((id) => TipsConfig.getHelpByInterfaceId(id)?.second)).toEqual([1, 1, 2, undefined]);
});

test('the server refuses with nothing that has no words', async () => {
  TipsConfig.initConfig(await tablesWith());
  // The names stay in the result, so a failure shows which reasons lack words.
  expect(Object.entries(Reason).filter(([, state]) => !TipsConfig.getTipContent(state))).toEqual([]);
});
