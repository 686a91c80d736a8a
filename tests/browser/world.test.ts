import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { visits } from '#server/modules/world/visitors.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});
afterAll(() => player?.close());

test('a lord enters the world, follows a march, drags to the edge and finds home', async () => {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, 'mid');
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction('globalThis.probe');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  const tile = () => page.evaluate<{ x: number; y: number }>('probe.world.tile()');

  await tap(page, 'city');
  await page.waitForFunction('probe.world.objects() > 0');
  const home = await tile();

  visits.relief(player.server.lord, 60);
  const figure = await page.waitForFunction<[number, number]>('probe.world.freeFigure()', undefined, {
    timeout: 90_000,
  });
  await page.touchscreen.tap(...(await figure.jsonValue()));
  await page.waitForFunction('probe.world.follows()');
  const boarded = JSON.stringify(await tile());
  await page.waitForFunction(`JSON.stringify(probe.world.tile()) !== '${boarded}' && probe.world.follows()`);
  await page.touchscreen.tap(200, 400);
  await page.waitForFunction('!probe.world.follows()');
  // The tap may have met rebels.
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');

  for (let swipes = 0; (await tile()).x > 1; swipes++) {
    expect(swipes).toBeLessThan(80);
    await page.mouse.move(250, 190);
    await page.mouse.down();
    await page.mouse.move(60, 520, { steps: 3 });
    await page.mouse.up();
  }
  await page.waitForFunction('probe.world.rests()');
  await tap(page, 'cityArrowGroup');
  await page.waitForFunction(`JSON.stringify(probe.world.tile()) === '${JSON.stringify(home)}'`);
  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
}, 300_000);
