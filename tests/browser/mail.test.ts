import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { visits } from '#server/modules/world/visitors.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});
afterAll(() => player?.close());

test('the card of a battle leads to its report, which is saved, shared and replayed', async () => {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, 'mid');
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction('globalThis.probe');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  const view = (id: number) => `game.classes.App.ViewManager.getOpenView(${id})`;
  const asked = (name: string) => expect.poll(() => player.server.requests(name).length, { timeout: 30_000 }).toBe(1);

  visits.attack(player.server.lord, 1);
  await page.waitForFunction(`${view(ViewConst.ReportQuick)}?.card.x === 0`);
  await tap(page, 'card');
  await tap(page, 'collectBtn');
  await asked('MAIL_REPORT_SAVE_REQ');
  await tap(page, 'shareBtn');
  await tap(page, 'btnWorld');
  await asked('MAIL_REPORT_SHARE_REQ');
  await tap(page, 'replayBtn');
  await page.waitForFunction(`!!${view(ViewConst.Fight)}`);

  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
}, 300_000);
