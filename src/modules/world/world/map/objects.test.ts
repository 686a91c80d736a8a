import { expect, test, vi } from 'vitest';
import { Label } from '#engine/display/Label.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import type { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType as Kind } from '#framework/ids/ViewDotType.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { lordRecord } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';
import { standIn } from '#tests/support/standIn.ts';
import { here, imagesIn, near, opened, picturesIn, startMap } from '#tests/support/worldMap.ts';
import { DotCity } from '../sprites/cities.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { SysCityWarState } from '../WorldEnums.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { cityAt, landRound, showArea, siteAt } from './samples.ts';

const labels = () => partsOf(opened().map.groups.dotUp).filter((part) => part instanceof Label);
const effects = () =>
  opened().map.groups.protect.children.flatMap((effect) => (effect.visible && (effect as SkeletonEx).film?.name) || []);
const rebel = (tile = here) => ({ t: Kind.rebel, tid: 6, ...tile });

test('every kind of object has a picture and a label', async () => {
  const { client, map } = await startMap();
  const rows: Partial<Record<Kind, number>> = {
    [Kind.mine]: 301,
    [Kind.fort]: 101,
    [Kind.leagueMine]: 301,
    [Kind.bartizan]: 201,
    [Kind.depot]: 401,
    [Kind.threeCamp]: 101,
    [Kind.threeBoss]: 11,
    [Kind.imperialCourt]: 1001,
  };
  for (const t of Object.values(Kind)) {
    const tile = (t === Kind.systemCity && WorldConfig.getCityStartDotPos(1)) || here;
    map.jumpToDotPos(tile.x, tile.y);
    showArea(tile, [{ t, tid: rows[t] ?? 1, s: 1, n: 'Li', cpl: 1, ...tile }]);
    expect([t, picturesIn(map.groups.unit)]).toEqual([t, [expect.stringMatching(/^(map\/|v1_img_cc_)[\w-]+$/)]]);
    expect(labels()[0].text).not.toBe('');
  }
  expect(client.logged).toEqual([]);
});

test('names hide in the very frame in which they come under the signs, the way home or between the lower bars', async () => {
  const { map } = await startMap([rebel()]);
  const [name] = map.groups.dotUp.children;
  const { x, y } = toStage(name, name.width / 2, name.height / 2);
  const { scrollX, scrollY } = map;
  const shownAt = (across: number, down: number) => {
    map.jumpTo(scrollX + x - across, scrollY + y - down);
    return name.alpha;
  };
  const { width, height } = stage;
  const places = [
    [width / 2, 500],
    [width - 60, 300],
    [width / 2, height - 228],
    [width / 2 + 40, 206],
    // Only the signs to the right end so close above the lower bars.
    [width / 2, height - 318],
    [width - 60, height - 318],
  ];
  expect(places.map(([across = 0, down = 0]) => shownAt(across, down))).toEqual([1, 0, 0, 0, 1, 0]);
});

test.each([
  ['plain', { did: 100 }, false, []],
  ['with an unknown decoration', { did: 999 }, false, []],
  ['decorated', { did: 102 }, true, []],
  ['just burning', { pro: 70 }, false, ['sj_mc_ccrs_1']],
  ['just not burning', { pro: 71 }, false, []],
  ['without prosperity', { pro: 0, pl: 0 }, false, []],
  ['shielded', { pt: 60 }, false, ['plix_sj_bhz_001']],
])('a city that is %s', async (_, more, isDecorated, shown) => {
  const { map } = await startMap([cityAt(here, { plv: 1, ...more })]);
  const picture = isDecorated ? BuildConfig.getDecorateById(102)?.model : 'map/city-1';
  expect([picturesIn(map.groups.unit), effects()]).toEqual([[picture], shown]);
});

test.each([
  ['the capital', 1, { cf: 1 }, ['plix_sj_bhz_001', 'plix_xit_rs_001']],
  ['a free city under attack', 30, { cf: 1 }, ['plix_xit_rs_001']],
  ['a held city', 30, { cf: 1, lid: 7, nps: 5, d: 5 }, ['plix_sj_bhz_001']],
  ['a held city without garrison', 30, { cf: 1, lid: 7, nps: 0, d: 5 }, []],
])('in the war %s', async (_, s, more, shown) => {
  const { client, map } = await startMap();
  const tile = WorldConfig.getCityStartDotPos(s) ?? here;
  client.server.push('WORLD_CITYWARACT_PUSH', { s: SysCityWarState.preview, cd: 0 });
  client.server.answer('WORLD_ARROUNDDOT_REQ', {
    body: { ...tile, dots: [{ t: Kind.systemCity, s, ...tile, ...more }] },
  });
  map.jumpToDotPos(tile.x, tile.y);
  await client.wait(300);
  expect(effects()).toEqual(['plix_sj_bhz_001']);
  client.server.push('WORLD_CITYWARACT_PUSH', { s: SysCityWarState.open, cd: 600, tc: 900 });
  await client.wait(300);
  expect(effects().sort()).toEqual(shown);
});

test('the own name is green, and what a lord has written is no markup', async () => {
  await startMap();
  showArea(here, [cityAt(here, { qq: lordRecord().id, n: '<u>Li' })]);
  expect([labels()[0].textFlow, labels()[0].colour]).toEqual([[{ text: '<u>Li' }], '#96e3ae']);
});

test('by night lamps burn in towns and a fire in camps, until they go', async () => {
  const { client, map, model } = await startMap([cityAt(here), rebel(near(2, 2)), ...siteAt(near(6, 6), 301)]);
  const hour = vi.spyOn(Date.prototype, 'getHours').mockReturnValue(12);
  await client.wait(60_000);
  expect(map.groups.lamps.visible).toBe(false);
  hour.mockReturnValue(21);
  await client.wait(60_000);
  const { lamps } = map.groups;
  expect([lamps.visible, picturesIn(lamps).sort()]).toEqual([true, ['map/light-band', 'map/light-town']]);
  const [city, lamp] = [map.groups.unit, lamps].map((group) => imagesIn(group).find(({ x }) => x === map.center.x));
  expect([lamp?.y, lamp?.anchorX, lamp?.scale]).toEqual([city?.y, city?.anchorX, city?.scale]);
  model.disappearDotPush(here);
  expect(picturesIn(lamps)).toEqual(['map/light-band']);
});

test('an object that fails is logged, and the others are drawn', async () => {
  const { client, map } = await startMap();
  vi.spyOn(DotCity.prototype, 'updateView').mockImplementation(() => {
    throw new Error('broken');
  });
  showArea(here, [cityAt(here), rebel(near(2, 2))]);
  expect([picturesIn(map.groups.unit).length, client.logged.length]).toEqual([1, 1]);
});

test('the four places of a site share one picture, and pushes change what stands on a tile', async () => {
  const site = siteAt(here, 301);
  const { map, model } = await startMap(site);
  model.viewDotPush({ ...site[2], oid: lordRecord().id });
  expect(picturesIn(map.groups.flag)).toContain('v1_btn_zhanling2_png');
  for (const place of site.slice(1)) model.disappearDotPush(place);
  expect(picturesIn(map.groups.unit)).toEqual(['map/silver-1']);
  model.viewDotPush(rebel());
  model.viewDotPush(rebel(near(30, 30)));
  expect(picturesIn(map.groups.unit)).toEqual([WorldConfig.getRebel(6)?.icon]);
});

test('a tap opens a popup, the ring after a flash, or the menu of a free tile', async () => {
  const { client, map, menus, tapTile } = await startMap([cityAt(here), rebel(near(2, 1)), ...siteAt(near(2, 3), 301)]);
  const [city] = imagesIn(map.groups.unit);
  tapTile(near(-1, -1));
  await client.wait(100);
  expect([city.tint === 0xffffff, menus.ring.mock.calls]).toEqual([false, []]);
  await client.wait(150);
  expect([city.tint, menus.ring.mock.lastCall?.[0].t]).toEqual([0xffffff, Kind.playerCity]);
  expect(labels().map(({ text }) => text)).not.toContain('Wenzhao');

  tapTile(near(1, 2));
  expect([menus.ring.mock.lastCall?.[0].pi, map.groups.siteMark.visible]).toEqual([4, true]);
  expect(labels().map(({ text }) => text)).toContain('Wenzhao');

  // The second tap comes before the first one's flash is over.
  tapTile(here);
  tapTile(near(1, 0));
  await client.wait(300);
  expect([menus.ring.mock.calls.length, city.tint, map.groups.siteMark.visible]).toEqual([2, 0xffffff, false]);
  expect(menus.tile.mock.calls).toEqual([[here.x + 1, here.y, expect.any(Function)]]);

  tapTile(near(2, 1));
  expect(App.ViewManager.isOpen(ViewConst.RebelView)).toBe(true);
});

test('an object that goes while it flashes opens no ring, and leaves its picture plain for the next', async () => {
  const { client, map, menus, model, tapTile } = await startMap([cityAt(here)]);
  tapTile(here);
  model.disappearDotPush(here);
  model.viewDotPush(cityAt(near(2, 2)));
  await client.wait(120);
  expect(imagesIn(map.groups.unit)[0].tint).toBe(0xffffff);
  await client.wait(300);
  expect(menus.ring).not.toHaveBeenCalled();
});

test('land has one border round all of an alliance, and an outline for each own fort', async () => {
  const { map, model } = await startMap();
  standIn(ControllerConst.League, { getLeague: () => ({ id: 7 }) });
  const forts = [here, near(4, 0)].map((tile, at) => ({ t: Kind.fort, tid: 101, lid: 7, lbid: at + 1, ...tile }));
  const stranger = { ...near(0, 9), leagueId: 8, buildId: 3 };
  showArea(here, forts, [...landRound(here, 1, 7, 1), ...landRound(near(4, 0), 1, 7, 2), stranger]);
  const runs = (colour: string) => imagesIn(map.groups.leagueLine).filter(({ source }) => source.includes(colour));
  const edges = (colour: string) => runs(colour).map(({ width }) => Math.round(width / WorldConfig.UNIT_HYPOTENUSE));
  expect([edges('blue'), edges('red')]).toEqual([
    [8, 4, 4, 8],
    [1, 1, 1, 1],
  ]);
  // Each run ends where another begins.
  for (const { x, y, width, rotation } of runs('blue')) {
    const [endX, endY] = App.MathUtils.getAngelPos(x, y, rotation, width);
    expect(runs('blue').some((next) => Math.hypot(next.x - endX, next.y - endY) < 0.01)).toBe(true);
  }
  expect(runs('blue')[0].y).toBe(WorldUtils.getMapPosByDotPos(here.x - 2, here.y - 2).y - 65);
  expect(imagesIn(map.groups.fortRaido)).toHaveLength(8);
  model.disappearDotPush(here);
  expect(imagesIn(map.groups.fortRaido)).toHaveLength(4);
});
