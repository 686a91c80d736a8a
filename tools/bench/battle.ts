/** What a full battle at double speed costs on the main thread, beside the bare drawing library, and what it leaves behind. */
import { join } from 'node:path';
import { fight } from '#server/modules/fight/battle/fight.ts';
import { madeUpArmy } from '#server/modules/fight/battle/lineUps.ts';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import { type Measure, middle } from './kit/Figure.ts';
import { megabytesHeld } from './kit/heap.ts';
import { stopwatchOf } from './kit/stopwatch.ts';

/**
 * An odd count, so `middle` takes a figure that was really measured: index 9 >> 1 = 4, the fifth
 * of nine sorted values.
 */
const rounds = 9;
const lineUps = ['1:20006;2:20005;3:20007;4:20042;5:20021;6:20029', '1:1151;2:1025;3:1152;4:1153;5:1154;6:1153'];

export const measure: Measure = async () => {
  const player = await Player.start({ bench: join(root, 'tools/bench/battle/page.ts') });
  try {
    const page = await player.open();
    await player.enter(page, 'rich');
    await page.addScriptTag({ type: 'module', url: 'bench.js' });
    const { realm, tables } = player.server.lord;
    /** With many times their troops, nobody loses a soldier. */
    const reportOf = (troops: number) => {
      const [attacker, defender] = lineUps.map((hids) => {
        const army = madeUpArmy(tables, hids, 30);
        return { ...army, units: army.units.map((unit) => ({ ...unit, trp: unit.trp * troops })) };
      });
      // The report is spliced into the source that the page evaluates, where JSON reads as an
      // object literal. The fixed seed keeps the fight the same from run to run.
      return JSON.stringify(fight(realm, attacker, defender, { seed: 1 }).report);
    };

    const { sprites, frames } = await page.evaluate<{ sprites: number; frames: number }>(
      `battle.prepare(${reportOf(50)})`,
    );
    const costOf = await stopwatchOf(page);
    const [times, ratios] = [[] as number[], [] as number[]];
    for (let round = 0; round < rounds; round++) {
      // Drawing the client's frames moves the playback on, so each round must start again from the
      // same point. The bare frames come from a recording and need no rewind.
      await page.evaluate('battle.rewind()');
      const nothing = await costOf("battle.run('nothing')");
      // The empty run is taken off both sides, or it would pull the ratio towards 1. With 90 ms
      // for nothing, 450 for the client and 390 for bare, 360 / 180 frames gives 2 ms a frame, and
      // 360 / 300 a ratio of 1.2.
      const client = (await costOf("battle.run('client')")) - nothing;
      times.push(client / frames);
      ratios.push(client / ((await costOf("battle.run('bare')")) - nothing));
    }

    const session = await page.context().newCDPSession(page);
    const heldAfter = async (battles: number) => {
      await page.evaluate(`battle.playWhole(${reportOf(1)}, ${battles})`);
      return megabytesHeld(session);
    };
    // The awaits run one after the other: three battles fill what is loaded only once, then ten
    // more show what piles up. From 50 MB, the aim of 1.01 allows 50.5.
    const [before, after] = [await heldAfter(3), await heldAfter(10)];
    return [
      { what: `frame of a battle at double speed, ${sprites} sprites`, value: middle(times), unit: 'ms' },
      { what: '… by bare drawing', value: middle(ratios), unit: 'times', aim: 1.15 },
      { what: 'memory of the script after ten more battles', value: after / before, unit: 'times', aim: 1.01 },
    ];
  } finally {
    await player.close();
  }
};
