/*
 * Tests the game's helpers through `GameUtils`: conditions for unlocking, price texts, opening
 * events, moving points between parts, and the recorder's buttons. Before each test the state is
 * reset, a new platform is set up and the clock is taken over, so time passes when a test advances
 * it. Controllers are replaced by small objects with fixed answers, and tips land in `toasts`
 * instead of on the screen.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { lend } from '#tests/support/lend.ts';
import { reset } from '#tests/support/reset.ts';
import { standIn } from '#tests/support/standIn.ts';
import '#engine/layout/register.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import '#framework/start/services.ts';
import { Toast } from '../tips/Toast.ts';
import { GameUtils } from './GameUtils.ts';

/**
 * Run after each test, before the last reset. A test that changes something global adds its own
 * step here, as the recorder's does for `tt`.
 */
let undo: (() => void)[];
let toasts: string[];
beforeEach(() => {
  reset();
  globalThis.platform = new PlatformAdapter();
  platform.init();
  // The timer manager runs on the frames of the clock that was taken over, so timers fire as a
  // test advances it.
  undo = [clock.takeOver(), Log.listen(() => undefined), clock.onFrame(() => App.TimerManager.onEnterFrame())];
  toasts = [];
  vi.spyOn(Toast, 'showTipsDownToUp').mockImplementation((text = '') => void toasts.push(text));
});
afterEach(() => {
  for (const each of undo) each();
  reset();
});

test('what a player has to reach, and what he is told', () => {
  App.localStrings = { 1042: 'level {0}', 1043: 'palace {0}', 1044: 'quest {0}', 1045: 'chapter {0}' };
  standIn(ControllerConst.Avatar, { getLv: () => 5 });
  standIn(ControllerConst.Build, { getBuildDataById: () => ({ level: 7 }) });
  standIn(ControllerConst.Mission, { getCurAgencyTask: () => ({ id: 10_005 }) });
  standIn(ControllerConst.Plot, { getPlotVo: () => undefined });
  // Each entry is "kind:needed". Level 5 meets 5 but not 6. The story has no data, which counts as
  // 0 and falls short of 1. Kind 9 does not exist, so it fails although 0 would do.
  const met = ['1:5', '1:6', '2:7', '2:8', '3:10005', '3:10006', '4:1', '9:0'].map((condition) => {
    const [kind = '', needed = ''] = condition.split(':');
    return GameUtils.isOpen(kind, needed, true);
  });
  expect(met).toEqual([true, false, true, false, true, false, false, false]);
  // Level and palace tips name what the player has, 5 and 7; quest and chapter tips name what is
  // needed. The unknown kind adds no tip.
  expect(toasts).toEqual(['level 5', 'palace 7', 'quest 10006', 'chapter 1']);
});

test('prices in cents have a text of their own', () => {
  App.localStrings = { 5078: '{0} dollars', 7701: '{0} yuan' };
  expect([GameUtils.getPriceText(600), GameUtils.getPriceText(6, 7701)]).toEqual(['600 dollars', '6 yuan']);
  platform.spliceArr(FunctionID.RECHARGE_CENT_TO_DOLLAR);
  // With the feature on, 699 becomes 699 / 100 = 6.99, and text 5078 is used even though 7701 is
  // passed.
  expect([GameUtils.getPriceText(699, 7701), GameUtils.getPrice(699)]).toEqual(['6.99 dollars', 6.99]);
});

test('an event opens in its hub while it runs', () => {
  const open = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  standIn(ControllerConst.Activity, { getIsOpen: (id: number) => id < 4 });
  // Event 3 is open but has no `actData`, and event 4 is not open, so neither may open a view.
  lend(ActivityUtil, { getActivityModelById: (id) => (id === 3 ? {} : { actData: { type: id } }) as never });
  for (const id of [1, 2, 3, 4]) GameUtils.openActView(id);
  expect(open.mock.calls).toEqual([
    [ViewConst.ActivityMain, 1],
    [ViewConst.WelfareMain, 2],
  ]);
});

test('a point moves from one part to another', () => {
  const holder = stage.add(Object.assign(new Group(), { x: 100, y: 50, scale: 2 }));
  const part = holder.add(Object.assign(new Group(), { x: 10, y: 10 }));
  const other = stage.add(Object.assign(new Group(), { x: 20, y: 0 }));
  // The holder's place and scale give 100 + 2 × 10 = 120 and 50 + 2 × 10 = 70; the part's own
  // offset of 10 is not added on top.
  expect(GameUtils.localToGlobal({ x: 10, y: 10 }, part)).toMatchObject({ x: 120, y: 70 });
  expect(GameUtils.localToLocal({ x: 10, y: 10 }, part, other)).toMatchObject({ x: 100, y: 70 });
  expect(GameUtils.localToLocal({ x: 10, y: 10 }, undefined, other)).toBeUndefined();
});

test('the recorder starts and stops with a tap, but not with a drag', () => {
  const shared: unknown[] = [];
  let started = () => {};
  let stopped = (_record: { videoPath: string }) => {};
  const manager = {
    onStart(handler: typeof started) {
      started = handler;
    },
    onStop(handler: typeof stopped) {
      stopped = handler;
    },
    // Both calls answer at once, so the recorder's state is settled when the tap returns.
    start: () => started(),
    stop: () => stopped({ videoPath: 'film' }),
  };
  globalThis.tt = { getGameRecorderManager: () => manager, shareAppMessage: (message) => shared.push(message) };
  GameUtils.initMv();
  undo.push(() => Object.assign(globalThis, { tt: undefined }));
  const { mv, bj } = GameUtils;
  if (!mv || !bj) throw new Error('There are no buttons');
  // The size is set by hand because touches, snapping and the place of the second button all
  // depend on it.
  Object.assign(stage.add(mv), { width: 80, height: 80 });
  stage.add(bj);
  const touch = (...way: [x: number, y: number][]) => {
    const [from = [0, 0]] = way;
    stage.touches.begin(...from);
    for (const point of way) stage.touches.move(...point);
    stage.touches.end(...(way.at(-1) ?? from));
  };
  // Time passes in steps of one second, the interval of the recorder's counter. The tap then hits
  // the middle of the button, wherever it has snapped to.
  const tapAfter = (seconds: number) => {
    for (let second = 0; second < seconds; second++) clock.advance(1000);
    touch([mv.x + 40, mv.y + 40]);
  };

  // The drag takes the button to x 460, y 260. Its right edge, 540, is past the middle of the
  // stage, so it snaps to 560; the other button sits at 260 + 80 + 10 = 350.
  touch([40, 470], [500, 300]);
  expect([mv.x, mv.y, bj.x, bj.y]).toEqual([560, 260, 560, 350]);
  // The flag set by dragging is cleared a second after the release, so this tap does not count.
  tapAfter(0);
  expect(GameUtils.mving).toBe(false);
  tapAfter(2);
  expect([GameUtils.mving, mv.source]).toEqual([true, GameUtils.mvsp]);
  // The counter starts at 1 and reaches 3 after two seconds, which is still too short: a tip
  // appears and there is nothing to share.
  tapAfter(2);
  expect([GameUtils.mving, toasts.length, bj.visible]).toEqual([false, 1, false]);
  tapAfter(0);
  // Five seconds bring the counter to 6, so the film is kept and no second tip appears.
  tapAfter(5);
  expect([toasts.length, bj.visible]).toEqual([1, true]);
  bj.emit('tap', {} as never);
  expect(shared).toEqual([{ channel: 'video', extra: { videoPath: 'film' } }]);

  tapAfter(0);
  expect(GameUtils.mving).toBe(true);
  // No tap ends this recording: the timer of 300 seconds does, within these six minutes.
  for (let minute = 0; minute < 6; minute++) clock.advance(60_000);
  expect(GameUtils.mving).toBe(false);
});
