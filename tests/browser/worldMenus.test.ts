import { join } from 'node:path';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CityKind } from '#framework/ids/CityKind.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { WorldActionType } from '#modules/world/world/WorldEnums.ts';
import { distance, isNeighbourCity } from '#server/modules/world/land/Place.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { warOf } from '#server/modules/world/war/warState.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, tapAt, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});

afterAll(() => player?.close());

const until = (holds: () => unknown) => vi.waitUntil(holds, { timeout: 60_000 });

/** A lord in his city, and his finger. */
async function play(account: string) {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, account);
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction('globalThis.probe');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  const tapMiddle = async () => {
    await page.waitForFunction('probe.world.objects() > 0');
    await page.waitForTimeout(1500);
    await page.touchscreen.tap(phone[0] / 2, phone[1] / 2);
  };
  return {
    page,
    world: worldOf(player.server.lord),
    tapMiddle,
    act: (action: keyof typeof WorldActionType) => tapAt(page, `probe.action('${action}')`),
    async taps(...parts: string[]) {
      for (const part of parts) {
        await tap(page, part);
      }
    },
    async tapTile({ x, y }: Point, kind?: ViewDotType) {
      await page.evaluate(`probe.world.jumpTo(${x}, ${y}, ${kind})`);
      await tapMiddle();
    },
    async leave() {
      const logged = await page.evaluate<string[]>('game.logged');
      expect(logged.filter((text) => !usual.test(text))).toEqual([]);
      await page.context().close();
    },
  };
}

test('a lord finds a site, bookmarks it, marches on it, hastens and recalls his army, and moves his city', async () => {
  const { page, world, taps, act, tapMiddle, tapTile, leave } = await play('rich');
  player.server.lord.gain([ItemIds.FAST_MOVE, ItemIds.RETREAT, ItemIds.LOW_MIGRATION].map((item) => [item, 1]));

  await taps('city', 'searchBtn');
  await page.waitForFunction("probe.find('tabList')");
  await tapAt(page, "probe.words('Resource Sites')");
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
  await tapTile({ x: free.x - 1, y: free.y - 1 });
  await act('migrationRandom');
  await until(() => world.home !== home);

  await leave();
}, 300_000);

test('a lord buys a move to a place of his choice, scouts a neighbour, and sends an army into the city war', async () => {
  const { page, world, taps, act, tapTile, leave } = await play('mid');
  const { server } = player;
  const county = [...world.land.places]
    .filter(({ dot }) => dot.s && !dot.lid && server.lord.tables.number('world_city', dot.s, 'kind') === CityKind.xian)
    .sort((a, b) => distance(a.dot, world.home) - distance(b.dot, world.home))[0];
  server.lord.pay([[ItemIds.HIGH_MIGRATION, server.lord.count(ItemIds.HIGH_MIGRATION)]]);

  await taps('league', 'knowBtn', 'quickBtn', 'managerBtn');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  await taps('city');
  await page.waitForFunction('probe.world.objects() > 0');
  const { home } = world;
  const free = world.land.freeNear({ x: home.x + 7, y: home.y - 7 }, 4);
  await tapTile({ x: free.x - 1, y: free.y - 1 });
  await act('migration');
  await taps('okBtn', 'submitBtn');
  await until(() => world.home !== home);
  expect(server.requests('CITY_MIGRATE_REQ').at(-1)).toEqual({ type: 1, ifBuy: 0, ...world.home });
  await page.waitForFunction("!probe.find('submitBtn')");

  const neighbour = world.land.around(world.home, 20).find((place) => isNeighbourCity(place) && !place.shieldEnds);
  await tapTile(neighbour?.dot ?? home, ViewDotType.playerCity);
  await act('detect');
  await page.waitForFunction("!probe.action('detect')");
  expect(server.requests('WORLD_SCOUT_REQ')).toHaveLength(1);
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');

  await tapTile(county.dot, ViewDotType.systemCity);
  await act('goAttack');
  await taps('sendBtn');
  await tapAt(page, 'probe.armies()');
  await taps('checkBtn', 'targetBtn');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  await tapAt(page, 'probe.armies()');
  // The first purchase has switched the question off.
  await taps('doBtn', 'useBtn');
  await vi.waitFor(() => expect(server.requests('TASK_INPUTORDER_REQ').at(-1)).toMatchObject({ ifbuy: 1 }), 30_000);
  const [army] = world.armies.values();
  army.march.hasten(1);
  await until(() => warOf(server.lord).reports.length > 0);
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  await taps('cwoGroup');
  await page.waitForFunction("probe.find('detailBtn')");
  await tapAt(page, "probe.words('Reports')");
  // Any report: the whole row takes the touch.
  await taps('atkNameLb');
  await page.waitForFunction(`game.classes.App.ViewManager.isOpen(${ViewConst.MailReportAttkDetail})`);
  await leave();
}, 300_000);
