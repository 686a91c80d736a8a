/*
 * Plays one seeded battle in the client and samples its picture in steps of 50 on the clock until
 * the playback is gone. At each sample the bars, panels and flying words become rectangles, which
 * are held against a small box where each living unit's face is. Two ratios decide the outcome:
 * faces covered out of faces seen, and gauges cut off by the sides of the stage out of gauges
 * shown.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { fight } from '#server/modules/fight/battle/fight.ts';
import { madeUpArmy } from '#server/modules/fight/battle/lineUps.ts';
import { startClient } from '#tests/support/client.ts';
import { FightConst, FightType } from './FightConst.ts';
import type { FightView } from './FightView.ts';

/**
 * Each entry reads as position:hero id; the first side attacks, the second defends.
 */
const lineUps = ['1:20006;2:20005;3:20007;4:20042;5:20021;6:20029', '1:20001;2:20002;3:20003;4:20011;5:20004;6:20030'];

test.each([
  ['bars', false, 1],
  ['the panels of "Details"', true, 1],
  ['those of a boss', true, FightType.Boss],
])('numbers, words and %s leave the faces free, and stand on the screen', async (_what, showsPanels, t) => {
  const { realm, tables } = (await startClient({ account: 'mid' })).server.lord;
  const [attacker, defender] = lineUps.map((hids) => madeUpArmy(tables, hids, 30));
  if (!attacker || !defender) throw new Error('No armies');
  const { report } = fight(realm, attacker, defender, { seed: 3 });
  // `t` comes after the spread so that it replaces the report's own fight type.
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReport, { ...report, t });
  const view = App.ViewManager.getOpenView(ViewConst.Fight) as FightView;
  for (const { gauges } of view.playback?.armies.all ?? []) gauges.updateShowState(showsPanels);

  let [seen, covered] = [0, 0];
  let [shown, cut] = [0, 0];
  while (view.playback) {
    clock.advance(50);
    // Gives pending promise callbacks a turn before the picture is measured.
    await new Promise(setImmediate);
    // The armies march until then.
    if ((view.playback?.overTime ?? 0) < 3000) continue;
    const gauges = [...view.hpGroup.children, ...view.stateGroup.children].filter(({ visible }) => visible);
    const things: Rect[] = gauges.map(({ x, y, anchorX, anchorY, width, height }) => {
      return { x: x - Number(anchorX), y: y - Number(anchorY), width, height };
    });
    // Runs before the words join `things`, so only gauges count towards `cut`.
    for (const { x, y, width } of things) {
      const [left, right] = [x, x + width].map((edge) => toStage(view.stateGroup, edge, y).x);
      shown++;
      if (Number(left) < -3 || Number(right) > stage.width + 3) cut++;
    }
    for (const { x, y, alpha } of view.flyTextGroup.children)
      if (alpha > 0.5) things.push({ x: x - 30, y: y - 10, width: 60, height: 20 });
    for (const { alive, x, y, mc } of view.playback?.armies.all ?? []) {
      if (!alive) continue;
      const [width, height] = [24 * mc.scale, 30 * mc.scale];
      // At scale 1 a unit at (100, 200) gets a face from x 88 to 112 and y 125 to 155.
      const face = { x: x - width / 2, y: y - 75 * mc.scale, width, height };
      seen++;
      if (things.some((thing) => App.MathUtils.rectIntersectsRect(face, thing))) covered++;
    }
  }
  // Without a single sample 0 / 0 is NaN, which is not below the limit, so a battle that showed
  // nothing fails too.
  expect(covered / seen).toBeLessThan(0.1);
  expect(cut / shown).toBeLessThan(0.02);
});
