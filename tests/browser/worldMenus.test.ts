import { join } from 'node:path';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});

afterAll(() => player?.close());

test('a lord finds a site, bookmarks it, marches on it, hastens and recalls his army, and moves his city', async () => {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, 'rich');
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction('globalThis.probe');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  const world = worldOf(player.server.lord);
  const until = (holds: () => unknown) => vi.waitUntil(holds, { timeout: 60_000 });
  const taps = async (...parts: string[]) => {
    for (const part of parts) {
      // Windows grow for a moment, and their parts are not yet where they will be.
      await page.waitForFunction(`probe.find('${part}')`);
      await page.waitForTimeout(500);
      await tap(page, part);
    }
  };
  const act = async (action: string) => {
    const place = await page.waitForFunction<[number, number]>(`probe.action('${action}')`);
    await page.touchscreen.tap(...(await place.jsonValue()));
  };
  const tapMiddle = async () => {
    await page.waitForFunction('probe.world.objects() > 0');
    await page.waitForTimeout(1500);
    await page.touchscreen.tap(phone[0] / 2, phone[1] / 2);
  };
  player.server.lord.gain([ItemIds.FAST_MOVE, ItemIds.RETREAT, ItemIds.LOW_MIGRATION].map((item) => [item, 1]));

  await taps('city', 'searchBtn');
  await page.waitForFunction("probe.find('tabList')");
  await page.waitForTimeout(500);
  const [x, y] = await page.evaluate<[number, number]>("probe.find('tabList')");
  await page.touchscreen.tap(x + 60, y);
  await until(() => player.server.requests('WORLD_FIND_REQ').length === 2);
  await taps('goBtn');
  await tapMiddle();
  await taps('btnCollect', 'btnPoint');
  await until(() => world.bookmarks.length === 1);
  await page.waitForFunction("!probe.find('btnPoint')");

  await act('occupy');
  await taps('sendBtn');
  await act('addSpeedPer25');
  await act('retreat');
  await taps('useBtn');
  await until(() => world.armies.size === 0);
  expect(player.server.requests('TASK_INPUTORDER_REQ')).toMatchObject([{ orderNumber: 3 }, { orderNumber: 2 }]);

  const { home } = world;
  const free = world.land.freeNear({ x: home.x + 7, y: home.y - 7 }, 4);
  await page.evaluate(`probe.world.jumpTo(${free.x - 1}, ${free.y - 1})`);
  await tapMiddle();
  await act('migrationRandom');
  await until(() => world.home !== home);

  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
}, 300_000);
