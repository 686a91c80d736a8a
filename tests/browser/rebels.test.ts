/*
 * Takes a lord through two marches against rebels, one single and one tenfold, with ten minutes of
 * sleep after each. `sleep` moves the test's clock and the page's time of day by the same amount,
 * so both must still agree when the page wakes. A far attack, called before the first march,
 * serves as the measure: its remaining time is compared after each sleep.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { visits } from '#server/modules/world/visitors.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});
afterAll(() => player?.close());

/** As on a phone that sleeps: the time of day goes on, on the server too, and the page's timers know nothing of it. */
async function sleep(page: Page, milliseconds: number): Promise<void> {
  const hide = (value: boolean) => `
    Object.defineProperty(document, 'hidden', { value: ${value}, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'))`;
  await page.evaluate(hide(true));
  // The new lead includes that of earlier sleeps, since `clock.date` may be mocked already and its
  // mock is replaced: two sleeps of 600,000 ms make 1,200,000.
  const ahead = clock.date() - Date.now() + milliseconds;
  vi.spyOn(clock, 'date').mockImplementation(() => Date.now() + ahead);
  // The time jumps before the page is told that it is visible, so its listeners see the later
  // hour. The braces keep `now` local, which lets the script run once more in the same page.
  await page.evaluate(`{ const { now } = Date; Date.now = () => now() + ${milliseconds}; ${hide(false)} }`);
}

test('a lord is led to rebels that he can beat, marches once and ten times, and sleeps until his army is home', async () => {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, 'mid');
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction('globalThis.probe');
  const closeAll = () => page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  await closeAll();
  await tap(page, 'city');
  await page.waitForFunction('probe.world.objects() > 0');
  const tapMiddle = () => page.touchscreen.tap(phone[0] / 2, phone[1] / 2);
  const { lord } = player.server;
  const attackArrives = clock.date() + 3000_000;
  visits.attack(lord, 3000);

  for (const [button, kn] of [
    ['atkOrSearchBtn', 1],
    ['atkTenBtn', 10],
  ] as const) {
    // If `beaten` gives 4, `next` is 5: the map goes to a rebel of 6, one level too high, and its
    // button must lead to one of 5. There the same button attacks.
    const next = (await page.evaluate<number>('probe.world.beaten()')) + 1;
    await page.waitForFunction(`probe.world.lookAt('rebel', ${next + 1})`);
    await tapMiddle();
    await page.waitForFunction('probe.find("searchLb")');
    await tap(page, 'atkOrSearchBtn');
    await page.waitForFunction(`probe.world.levelInMiddle() === ${next}`);
    await tapMiddle();
    await page.waitForFunction('probe.find("atkTenBtn")');
    await tap(page, button);
    await tap(page, 'sendBtn');
    await page.waitForFunction('probe.world.armies() === 1 && probe.world.follows()');
    expect(player.server.requests('CITY_CREATETASK_REQ').at(-1)).toMatchObject({ kn });

    await sleep(page, 600_000);
    await page.waitForFunction(`probe.world.armies() === 0 && probe.world.beaten() === ${next}`);
    // After such a sleep all is loaded anew: on a busy machine the attacks come later than the armies.
    await page.waitForFunction('probe.world.attacks().length > 0');
    const left = await page.evaluate<number[]>('probe.world.attacks()');
    // Compared in seconds: about 2400 are left after the first sleep and 1800 after the second,
    // less the time that the test itself takes.
    expect(Math.abs(Math.max(...left) - (attackArrives - clock.date()) / 1000)).toBeLessThan(10);
    await closeAll();
  }
  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
}, 300_000);
