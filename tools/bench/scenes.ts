/** What the scenes of modes and events cost on the main thread while they move, beside the bare drawing library. */
import { join } from 'node:path';
import { type Cancel, clock } from '#engine/clock.ts';
import { CentralPlainsState } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { Lord } from '#server/core/Lord.ts';
import { centralPlains, setPlainsPhase } from '#server/modules/activity/centralPlains/centralPlains.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';
import { type Figure, type Measure, middle } from './kit/Figure.ts';
import { stopwatchOf } from './kit/stopwatch.ts';

const rounds = 7;
/** By their names in the gallery. */
const scenes = [
  'BoatraceMainView.fleet',
  'BossMain',
  'CentralPlainsGameView',
  'Maze',
  'PassKillGeneralMain.walk',
] as const;

/**
 * The battlefield asks the server again and again: without a battle nothing would march there. The server's time then stands
 * still at a moment in which many march. When the camps have met, fights with hundreds of pictures would come and go, and
 * the bare library would draw others than the client.
 */
function beginBattle(lord: Lord): Cancel {
  const goOn = clock.takeOver(Date.now());
  setPlainsPhase(lord, CentralPlainsState.SignStart);
  for (const [at, { id }] of allHeroes(lord).slice(0, 3).entries())
    lord.of(centralPlains).signed.set(at + 1, `1:${id}`);
  setPlainsPhase(lord, CentralPlainsState.BattleIn);
  clock.advance(15_000);
  return goOn;
}

async function costOfScene(player: Player, scene: string): Promise<Figure[]> {
  const page = await player.open();
  await player.enter(page, 'rich');
  const goOn = scene === 'CentralPlainsGameView' ? beginBattle(player.server.lord) : undefined;
  await page.addScriptTag({ type: 'module', url: 'bench.js' });
  const { sprites, frames } = await page.evaluate<{ sprites: number; frames: number }>(`scene.prepare('${scene}')`);
  const costOf = await stopwatchOf(page);
  const [times, ratios] = [[] as number[], [] as number[]];
  for (let round = 0; round < rounds; round++) {
    const nothing = await costOf("scene.run('nothing')");
    const client = (await costOf("scene.run('client')")) - nothing;
    times.push(client / frames);
    ratios.push(client / ((await costOf("scene.run('bare')")) - nothing));
  }
  await page.context().close();
  goOn?.();
  return [
    { what: `frame of ${scene}, ${sprites} sprites`, value: middle(times), unit: 'ms' },
    { what: '… by bare drawing', value: middle(ratios), unit: 'times', aim: 1.3 },
  ];
}

export const measure: Measure = async () => {
  const player = await Player.start({ bench: join(root, 'tools/bench/scenes/page.ts') });
  try {
    const figures: Figure[] = [];
    for (const scene of scenes) figures.push(...(await costOfScene(player, scene)));
    return figures;
  } finally {
    await player.close();
  }
};
