/*
 * Plays a whole report in the real fight view, in four windows, and measures on the stage where
 * the living units stand. The first look comes just before the right army falls, when both armies
 * must fit between heads and buttons; the second comes when only the winners are left. The window
 * is set before the report is played, so the view opens at that size.
 */
import { expect, onTestFinished, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { device } from '#engine/device/device.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { startClient } from '#tests/support/client.ts';
import { lend } from '#tests/support/lend.ts';
import { FightAct, FightConst } from '../FightConst.ts';
import type { FightView } from '../FightView.ts';
import { army, effectAct, Heroes, sampleReport, troops } from '../samples.ts';

const { zhangFei, guanYu, zhaoYun } = Heroes;
const trio = { ous: army([zhangFei, guanYu, zhaoYun]), dus: army([1151, 1025, 1152], { npc: 1 }) };
const pair = { ous: army([guanYu]), dus: army([1025], { npc: 1 }) };
/** The armies have met by then. */
const met = 7000;

test.each([
  ['six against six', {}, [390, 844], 1],
  ['three against three', trio, [360, 640], 1.2],
  ['one against one', pair, [360, 640], 1.6],
  ['six against six on a desktop', {}, [1440, 900], 1.2],
])('%s stand between heads and buttons, and the winners large in the middle', async (_who, armies, size, least) => {
  const { width, height } = stage.windowSize;
  // Registered before the size changes, so that the shared stage gets its old size back even if an
  // expectation fails.
  onTestFinished(() => stage.setWindowSize(width, height));
  await startClient({ account: 'mid' });
  const [wide = 0, high = 0] = size;
  if (wide > high) lend(device, { isWebPage: true, isMobile: false });
  stage.setWindowSize(wide, high);
  // Each blow takes as many troops as a unit starts with, so one is enough. The smaller armies
  // leave some of these slots empty.
  const deaths = [7, 8, 9, 10, 11, 12].map((slot) => effectAct(met, slot, { d: troops }));
  // The last act lies at 60,000, so the report still has something to come at both looks.
  const report = sampleReport({ ...armies, acts: [...deaths, { t: 60_000, a: FightAct.ANGER, p: 1 }] });
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReport, report);
  const view = App.ViewManager.getOpenView(ViewConst.Fight) as FightView;
  const playTo = (time: number) => {
    // Stops at the first step of 30 ms that reaches the time, or at once if there is no playback.
    while ((view.playback?.overTime ?? time) < time) clock.advance(30);
  };
  /** Edges of all who live, on the stage. */
  const living = () => {
    const units = view.playback?.armies.all.filter(({ alive }) => alive) ?? [];
    const corners = units.flatMap(({ x, y }) => [
      toStage(view.objGroup, x - 30, y - 90),
      toStage(view.objGroup, x + 30, y),
    ]);
    const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
    return { left: Math.min(...xs), right: Math.max(...xs), top: Math.min(...ys), bottom: Math.max(...ys) };
  };

  playTo(met - 100);
  const { left, right, top, bottom } = living();
  expect([left > 0, right < stage.width]).toEqual([true, true]);
  // The picture of the head is 66 high, so this is its lower edge.
  expect(top).toBeGreaterThan(toStage(view.leftHeadImg).y + 66);
  expect(bottom).toBeLessThan(toStage(view.speedBtn).y);
  expect(view.viewGroup.scale).toBeGreaterThanOrEqual(least);

  // Two seconds are many times the camera's easing time of 230 ms, so it has all but come to rest.
  playTo(met + 2000);
  const winners = living();
  expect(view.viewGroup.scale).toBeGreaterThan(1.2);
  // With -1 digits the tolerance is 5 units on the stage.
  expect((winners.left + winners.right) / 2).toBeCloseTo(stage.width / 2, -1);
});
