import { expect, test, vi } from 'vitest';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { pressKey } from '#engine/input/keys.ts';
import { rests } from '#engine/input/rest.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { RequestName } from '#server/core/GameModule.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { joinAlliance } from '#tests/support/alliance.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { partNamed, partsOf } from '#tests/support/screen.ts';
import { isSecondTapIgnored, taps, toasts } from '#tests/support/taps.ts';
import { here, startMap } from '#tests/support/worldMap.ts';
import { WarLineHeroHead } from '../armies/WarLineHeroHead.ts';
import { askWorld } from '../world/askWorld.ts';
import { cityAt, marchOf, showArea, siteAt } from '../world/map/samples.ts';
import { worldModel } from '../world/neighbours.ts';
import { TaskMovePush } from '../world/records/TaskMovePush.ts';
import type { DotRecord, MarchRecord } from '../world/records/wire.ts';
import { getMapPosByDotPos, getMapPosCenter } from '../world/rules/tiles.ts';
import { WorldConfig } from '../world/WorldConfig.ts';
import { WorldConst } from '../world/WorldConst.ts';
import { TaskState, WorldActionType } from '../world/WorldEnums.ts';
import { marchActionsOf } from './march/marchActions.ts';
import { WorldDotMenuBtn } from './parts/WorldDotMenuBtn.ts';
import { LeaguePlaceView } from './placement/LeaguePlaceView.ts';
import { actionsOf } from './ring/actionsOf.ts';
import { perform } from './ring/deeds.ts';
import { beginCityWar, dotNear, gathering, otherAlliance, ownAlliance, ownArmy } from './samples.ts';

const Action = WorldActionType;
const { playerCity, systemCity: realmCity, fort, leagueMine, depot, bartizan, mine, rebelBoss } = ViewDotType;

const namesOf = (actions: readonly number[]) =>
  actions.map((action) => Object.entries(Action).find(([, value]) => value === action)?.[0]).join(' ');

/** The map with these objects, and its real menus. */
async function start(dots: DotRecord[] = []) {
  const map = await startMap(dots);
  for (const menu of Object.values(map.menus)) menu.mockRestore();
  const tapAction = (action: WorldActionType) => {
    const button = partsOf(stage).find((part) => part instanceof WorldDotMenuBtn && part.getType() === action);
    return map.client.tap((button as WorldDotMenuBtn).clickBtn);
  };
  const openAt = async (tile: Point) => {
    map.tapTile(tile);
    await map.client.wait(600);
  };
  return { ...map, tapAction, openAt, sent: (name: RequestName) => map.client.server.requests(name) };
}

test('the ring of each kind of object and owner', async () => {
  await start();
  joinAlliance(ownAlliance.lid);
  beginCityWar();
  const besieged = { s: 5, nps: 0, d: 10 };
  const cases: [Omit<DotRecord, 'x' | 'y'>, string][] = [
    [{ t: playerCity, qq: 9, ...ownAlliance }, 'loar detect garrison'],
    [{ t: playerCity, qq: 9 }, 'loar detect teamAtk attack'],
    [{ t: fort, cpl: 1, ...ownAlliance }, 'gain garrison'],
    [{ t: fort, cpl: 0, ...ownAlliance }, 'build'],
    [{ t: fort, cpl: 0, ...otherAlliance }, 'detect teamAtk attack'],
    [{ t: leagueMine, cpl: 1, ...ownAlliance }, 'check collect'],
    [{ t: depot, cpl: 1, ...ownAlliance }, 'check getRes saveRes'],
    [{ t: bartizan, cpl: 1, ...otherAlliance }, 'check'],
    [{ t: realmCity, s: 1 }, ''],
    [{ t: realmCity, s: 5, nps: 9 }, 'detail goAttack'],
    [{ t: realmCity, ...besieged, ...ownAlliance }, 'detail battleGround garrison'],
    [{ t: realmCity, ...besieged, ...otherAlliance }, 'detail battleGround goAttack'],
    [{ t: realmCity, ...besieged, nps: 1, ...otherAlliance }, 'detail'],
    [{ t: realmCity, ...besieged, d: 0, ...otherAlliance }, 'detail'],
  ];
  expect(cases.map(([record]) => namesOf(actionsOf(dotNear(record))))).toEqual(cases.map(([, names]) => names));
});

interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}
/** What shows of a part: of a text in the middle of its label only the words. */
const boxOf = (part: Part): Box => {
  const aside = part instanceof Label ? (part.width - part.measure().width) / 2 : 0;
  const [start, end] = [toStage(part, aside, 0), toStage(part, part.width - aside, part.height)];
  return { left: start.x, top: start.y, right: end.x, bottom: end.y };
};
const meet = (a: Box, b: Box) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;
const ringButtons = () => partsOf(stage).filter((part) => part instanceof WorldDotMenuBtn);

test.each([
  [TaskState.go, 5],
  [TaskState.back, 3],
])('the buttons round an own army leave its time and its leader free (state %i)', async (s, count) => {
  const { client, map, model } = await start();
  const me = lordRecord().id;
  model.movePush(marchOf(1, here, { x: here.x + 9, y: here.y }, { i: me, u: [{ k: me, v: 1 }], s }));
  map.followWarLineHero(1);
  await client.wait(300);
  const head = partsOf(stage).find((part) => part instanceof WarLineHeroHead);
  const army = [head?.lab, head?.headImg].map((part) => boxOf(part as Part));
  const pieces = ringButtons().flatMap(({ medalImg, wordLb, priceGp }) => [
    ...[medalImg, wordLb].map(boxOf),
    ...(priceGp.visible ? [boxOf(priceGp)] : []),
  ]);
  expect(pieces).toHaveLength(2 * count + 2);
  expect(pieces.filter((piece) => army.some((part) => meet(part, piece)))).toEqual([]);
});

test('no button of a ring lies under the signs at the right, four plates at the left, or the notice of a race', async () => {
  const { client, screen } = await start();
  App.ViewManager.open(ViewConst.BoatraceBannerView);
  await client.wait(2000);
  const notice = boxOf(partNamed(stage, 'bannerGp') as Part);
  const plates = ['march', 'march', 'reinforce', 'attack'].map((icon) => ({
    name: icon,
    icon: `icon/${icon}`,
    text: icon,
    open: () => {},
  }));
  screen.armyGrp.show(plates);
  await client.wait(50);
  const signs = toStage(partNamed(stage, 'rightGroup') as Part).x;
  const last = screen.armyGrp.children.at(-1) as Part;
  const corner = toStage(last, last.width, last.height);
  const isFree = (button: Part) => {
    const { x, y } = toStage(button);
    const isBeside = toStage(button, button.width).x <= signs && (x >= corner.x || y >= corner.y);
    return isBeside && !meet(notice, boxOf(button));
  };
  const ends = [{ t: playerCity, qq: lordRecord().id }, { t: playerCity }, { t: fort }, { t: mine, tid: 301 }].map(
    (dot) => {
      screen.showDotMenu(dotNear(dot), () => {});
      const buttons = ringButtons();
      return [buttons.length, buttons.every(isFree)];
    },
  );
  expect(ends).toEqual([5, 4, 3, 2].map((count) => [count, true]));
});

test('the ring of each kind of march', async () => {
  await start();
  const me = lordRecord().id;
  const party = (...lords: number[]) => ({ i: lords[0], u: lords.map((k) => ({ k, v: k })) });
  const cases: [Partial<MarchRecord>, string][] = [
    [party(me), 'check retreat target addSpeedPer25 addSpeedPer50'],
    [{ ...party(me), s: TaskState.back }, 'check addSpeedPer25 addSpeedPer50'],
    [party(me, 9), 'check dissolve target addSpeedPer25 addSpeedPer50'],
    [party(9, me), 'addSpeedPer25 target addSpeedPer50'],
    [party(9), ''],
  ];
  const shown = cases.map(([more]) => namesOf(marchActionsOf(new TaskMovePush(marchOf(1, here, here, more)))));
  expect(shown).toEqual(cases.map(([, names]) => names));
});

test('where the buttons of the ring lead, and what they refuse', async () => {
  const { client } = await start();
  joinAlliance(ownAlliance.lid);
  beginCityWar();
  const said = toasts();
  const signVip = Number(AvatarConfig.getInitValue('signOpen'));
  const [own, other] = [
    { cpl: 1, ...ownAlliance },
    { cpl: 1, ...otherAlliance },
  ];
  const cases: [Omit<DotRecord, 'x' | 'y'>, WorldActionType, ViewId | string, vip?: number][] = [
    [{ t: depot, ...own }, Action.check, ViewConst.LeagueDepot],
    [{ t: leagueMine, ...own }, Action.check, ViewConst.LeagueMine],
    [{ t: bartizan, ...own }, Action.check, ViewConst.LeagueBartizan],
    [{ t: leagueMine, ...own, cpl: 0 }, Action.check, ViewConst.LeagueBuildCreate],
    [{ t: leagueMine, ...other }, Action.check, ViewConst.SubmitAlertView],
    [{ t: depot, ...own }, Action.getRes, ViewConst.LeagueDepotGet],
    [{ t: depot, ...own }, Action.saveRes, ViewConst.LeagueDepotSave],
    [{ t: fort, ...own }, Action.garrison, ViewConst.LeagueFortGrassion],
    [{ t: fort, ...own }, Action.retreat, App.tr(3134)],
    [{ t: realmCity, s: 5 }, Action.battleGround, ViewConst.SysCityWar],
    [{ t: mine, tid: 301, oid: 9, ...ownAlliance }, Action.occupy, App.tr(3835)],
    [{ t: mine, tid: 301, oid: lordRecord().id }, Action.occupy, App.tr(3836)],
    [{ t: playerCity }, Action.signName, App.tr(20227, signVip), signVip - 1],
    [{ t: playerCity }, Action.signName, ViewConst.SignNameView, signVip],
  ];
  for (const [record, action, end, vip = 0] of cases) {
    App.ViewManager.closeScenceUi();
    said.length = 0;
    lordRecord().v = vip;
    perform(action, dotNear(record));
    await client.wait(50);
    const led = typeof end === 'string' ? said.join() : App.ViewManager.isOpen(end) && end;
    expect(led, `${namesOf([action])} of ${JSON.stringify(record)}`).toBe(end);
  }
});

test('an open ring darkens the land, hides its names, and tells its own tile', async () => {
  const { client, screen, map, openAt } = await start([cityAt(here)]);
  const look = () => [screen.shadeGrp.visible, map.groups.dotUp.visible, screen.centerPosLb.text];
  const before = look();
  await openAt(here);
  expect(look()).toEqual([true, false, App.tr(3812, here.x, here.y)]);
  await client.tap('bgGroup');
  expect(look().slice(0, 2)).toEqual([false, true]);
  await openAt(here);
  expect([pressKey('Escape'), ...look().slice(0, 2)]).toEqual([true, false, true]);
  expect(before.slice(0, 2)).toEqual([false, true]);
});

test('the land is dark behind the ring of a march, too, until its menu goes', async () => {
  const { client, screen, map, model } = await start();
  const me = lordRecord().id;
  const far = { x: here.x + 9, y: here.y };
  const follow = (id: number, lord: number) => {
    model.movePush(marchOf(id, here, far, { i: lord, u: [{ k: lord, v: id }] }));
    map.followWarLineHero(id);
    return [screen.shadeGrp.visible, map.groups.dotUp.visible];
  };
  const [own, bright] = [follow(1, me), [false, true]];
  await client.tap('bgGroup');
  expect([own, [screen.shadeGrp.visible, map.groups.dotUp.visible]]).toEqual([[true, false], bright]);
  follow(1, me);
  map.hideWorldDotUi();
  // Nothing can be done with another lord's.
  expect(follow(2, 9)).toEqual(bright);
});

test.each([
  ['a city', { t: playerCity }, Action.attack, EmbattleType.CITY],
  ['a city with others', { t: playerCity }, undefined, EmbattleType.TEAM_CITY],
  ['a fort', { t: fort, cpl: 1, ...otherAlliance }, Action.attack, EmbattleType.LEAGUE_BUILD_ATTACK],
  ['a city of the realm', { t: realmCity, s: 5, nps: 9 }, Action.goAttack, EmbattleType.SYS_CITY],
  ['a site that others work', { t: mine, tid: 301, oid: 9, ...otherAlliance }, Action.occupy, EmbattleType.MINE],
])('who attacks %s under his peace shield is told that it will fall', async (_, record, action, battleType) => {
  const { client } = await start();
  joinAlliance(ownAlliance.lid);
  const formation = vi.spyOn(App.ControllerManager, 'applyFunc');
  const shield = vi.spyOn(loadedModel(ControllerConst.Buff), 'getBuffItemRemainCd').mockReturnValue(1000);
  const marches = () =>
    formation.mock.calls.flatMap(([module, , order]) => (module === ControllerConst.Embattle ? order : []));
  const attack = async () => {
    if (action) perform(action, dotNear(record));
    else {
      App.ViewManager.open(ViewConst.TeamAttack, dotNear(record));
      await client.tap('attackBtn');
    }
  };
  await attack();
  expect([client.find('contentLb').text, marches()]).toEqual([App.tr(20209), []]);
  await client.tap('okBtn');
  App.ViewManager.closeScenceUi();
  shield.mockReturnValue(0);
  await attack();
  expect(marches()).toMatchObject([{ battleType }, { battleType }]);
});

test('a second tap in the ring, which has closed, opens none on the land below', async () => {
  const { openAt, tapAction, screen } = await start([cityAt(here, { al: 20 })]);
  await openAt(here);
  await tapAction(Action.loar);
  expect([screen.shadeGrp.visible, isSecondTapIgnored()]).toEqual([false, true]);
});

test('a scout goes once while his reply is due, and never to a shielded city', async () => {
  const shielded = { x: here.x + 2, y: here.y + 2 };
  const { client, openAt, tapAction, sent } = await start([
    cityAt(here, { al: 20 }),
    cityAt(shielded, { al: 20, pt: 99 }),
  ]);
  const said = toasts();
  const { lord } = client.server;
  // Just what it costs at his level.
  lord.pay([[Resources.silver, lord.count(Resources.silver) - 1400]]);
  lord.report();
  await openAt(shielded);
  await tapAction(Action.detect);
  expect(said).toEqual([App.tr(3200)]);
  await client.tap('bgGroup');
  await openAt(here);
  client.server.fault('delay', 'WORLD_SCOUT_REQ', 500);
  await tapAction(Action.detect);
  await tapAction(Action.detect);
  await client.wait(600);
  expect(sent('WORLD_SCOUT_REQ')).toEqual([here]);
});

test('a site where an own army gathers: recalled on its tile, refused on the next', async () => {
  const { client, openAt, tapAction, sent } = await start(siteAt(here, 301));
  ownArmy(7, { ...gathering, tx: here.x, ty: here.y });
  const said = toasts();
  await openAt({ x: here.x - 1, y: here.y });
  await tapAction(Action.occupy);
  expect(said).toEqual([App.tr(3850)]);
  await openAt(here);
  await tapAction(Action.retreat);
  await taps(client, 'okBtn');
  expect(sent('TASK_INPUTORDER_REQ')).toEqual([{ taskUUID: 7, orderNumber: 2 }]);
});

test('an army on its way is sped up with the last order for it, and a second tap buys none', async () => {
  const { client, screen, model, tapAction, sent } = await start();
  const { lord } = client.server;
  lord.items.set(ItemIds.FAST_MOVE, 1);
  lord.report();
  await client.wait(50);
  const { id } = lord.record;
  ownArmy(7);
  model.movePush(marchOf(7, here, { x: here.x + 9, y: here.y }, { i: id, u: [{ k: id, v: 7 }] }));
  const march = model.getTaskMovePush(7);
  if (march) screen.showWarLineHeroMenu(march, () => {});
  await tapAction(Action.addSpeedPer25);
  await client.wait(100);
  expect([client.find('contentLb')?.text, sent('TASK_INPUTORDER_REQ')]).toMatchObject([undefined, [{ ifbuy: 0 }]]);
  const ring = client.find('btnGroup');
  const before = rests(ring);
  lord.items.set(ItemIds.FAST_MOVE, 0);
  lord.report();
  await client.wait(50);
  expect([before, rests(ring)]).toEqual([false, true]);
});

test('who wants to see the target of a rally as it turns back uses no order to speed it up', async () => {
  const { client, map, model } = await start();
  const me = lordRecord().id;
  const rally = marchOf(1, here, { x: here.x + 9, y: here.y }, { i: 9, u: [9, me].map((k) => ({ k, v: k })) });
  model.movePush(rally);
  map.followWarLineHero(1);
  await client.wait(1000);
  const at = () => partsOf(stage).filter((part) => part instanceof WorldDotMenuBtn)[1] as WorldDotMenuBtn;
  const before = [at().getType(), rests(at())];
  model.movePush({ ...rally, s: TaskState.back });
  expect([before, at().getType(), rests(at())]).toEqual([[Action.target, false], Action.addSpeedPer25, true]);
});

test('the last order for a place of his choice lets the lord choose it', async () => {
  const { client, openAt, tapAction } = await start();
  client.server.lord.items.set(ItemIds.HIGH_MIGRATION, 1);
  client.server.lord.report();
  await openAt(here);
  await tapAction(Action.migration);
  expect([client.find('okBtn'), client.find('submitBtn')].map(Boolean)).toEqual([false, true]);
});

test.each([
  ['arrives', undefined, true],
  ['is refused', 400, false],
])('a migration item that is bought and %s', async (_, refusal, opens) => {
  const { client, openAt, tapAction } = await start();
  const { lord } = client.server;
  lord.pay([[ItemIds.HIGH_MIGRATION, lord.count(ItemIds.HIGH_MIGRATION)]]);
  lord.push('WORLD_ZAN_PUSH', { zn: 'Li' });
  await openAt(here);
  if (refusal) client.server.fault('refuse', 'ITEM_BACKPACK_BUY_REQ', refusal);
  else client.server.fault('delay', 'ITEM_BACKPACK_BUY_REQ', 1000);
  await tapAction(Action.migration);
  expect(client.find('contentLb').text).toContain('500');
  await client.tap('okBtn');
  expect(client.find('submitBtn')).toBeUndefined();
  await client.wait(1200);
  expect(!!client.find('submitBtn')).toBe(opens);
});

test.each([
  [1, 0],
  [0, 100],
])('a move to anywhere with %i orders for it costs %i coins', async (held, price) => {
  const { client, openAt, tapAction, sent } = await start();
  const { lord } = client.server;
  lord.items.set(ItemIds.LOW_MIGRATION, held);
  lord.report();
  const coins = lord.record.gc;
  await openAt(here);
  await tapAction(Action.migrationRandom);
  expect(client.find('contentLb')?.text ?? 'none 0').toContain(String(price));
  if (price > 0) await client.tap('okBtn');
  await client.wait(300);
  expect([coins - lord.record.gc, lord.count(ItemIds.LOW_MIGRATION)]).toEqual([price, 0]);
  expect(sent('CITY_MIGRATE_REQ')).toHaveLength(1);
});

test('who has armies out reads so before he pays for a move', async () => {
  const { client, openAt, tapAction } = await start();
  const { lord } = client.server;
  for (const item of [ItemIds.LOW_MIGRATION, ItemIds.HIGH_MIGRATION]) lord.items.set(item, 0);
  client.server.push('SWICHSTATE_PUSH', { u: 1, s: TaskState.collection, t: WorldTaskType.mine });
  for (const action of [Action.migration, Action.migrationRandom]) {
    await openAt(here);
    await tapAction(action);
    expect(client.find('okBtn')).toBeUndefined();
  }
});

test('a move to anywhere shows no price any more when an order for it has come', async () => {
  const { client, openAt } = await start();
  const { lord } = client.server;
  lord.items.set(ItemIds.LOW_MIGRATION, 0);
  lord.report();
  await openAt(here);
  const hasPrice = () => !!client.find('priceGp');
  const before = hasPrice();
  lord.gain([[ItemIds.LOW_MIGRATION, 1]]);
  lord.report();
  await client.wait(100);
  expect([before, hasPrice()]).toEqual([true, false]);
});

test('a march that is loaded late leaves the ring alone that the player has opened since', async () => {
  const { client, screen, openAt } = await start([cityAt(here, { al: 20 })]);
  const march = marchOf(1, { x: here.x + 9, y: here.y }, { x: here.x + 19, y: here.y });
  client.server.answer('WORLD_LOADMARCH_REQ', { body: { m: march } });
  client.server.fault('delay', 'WORLD_LOADMARCH_REQ', 2000);
  askWorld(WorldConst.WORLD_LOADMARCH_REQ, 1);
  await client.wait(100);
  await openAt(here);
  await client.wait(3000);
  expect([screen.getCenterPos(), !!client.find('btnGroup')]).toEqual([here, true]);
});

test('the city moves only onto four free tiles, its own among them', async () => {
  const rebels = { t: ViewDotType.rebel, tid: 1, x: here.x + 2, y: here.y };
  const { client, screen, map, sent } = await start([rebels]);
  showArea(here, [rebels, cityAt(here, { qq: lordRecord().id })]);
  screen.showMigrationView();
  const canMoveTo = (x: number, y: number) => {
    const middle = getMapPosCenter(x, y, 2);
    map.jumpToMapPos(middle.x, middle.y);
    return client.find('submitBtn').enabled;
  };
  // The last one.
  client.server.lord.items.set(ItemIds.HIGH_MIGRATION, 1);
  client.server.lord.report();
  expect([canMoveTo(here.x + 3, here.y + 1), canMoveTo(here.x + 1, here.y)]).toEqual([false, true]);
  client.server.fault('delay', 'CITY_MIGRATE_REQ', 2000);
  await client.tap('submitBtn');
  // Another tile would make another request of the second tap.
  expect(canMoveTo(here.x, here.y)).toBe(true);
  await client.tap('submitBtn');
  await client.wait(2200);
  expect(sent('CITY_MIGRATE_REQ')).toEqual([{ type: 1, ifBuy: 0, x: here.x + 1, y: here.y }]);
  expect(worldModel().getMyCityDotPos()).toEqual({ x: here.x + 1, y: here.y });
  expect(client.find('submitBtn')).toBeUndefined();
});

test('a fort counts its land once for each tile that it comes to', async () => {
  const { client, screen, model } = await start();
  screen.showLeaguePlaceView(LeagueBuildType.fort, 101);
  await client.wait(100);
  const taken = [1, 2].map((rows) => ({ x: here.x + rows + 2, y: here.y, leagueId: 3, buildId: 1 }));
  const before = Number(client.find('placeLb').text.match(/\d+/));
  showArea(here, [], taken);
  expect(client.find('placeLb').text).toContain(String(before - 2));
  const looks = vi.spyOn(model, 'getLeagueDotMsg');
  const { x, y } = getMapPosByDotPos(here.x, here.y);
  const view = partsOf(stage).find((part) => part instanceof LeaguePlaceView);
  view?.updateView(x, y - 60);
  looks.mockClear();
  view?.updateView(x + 5, y - 55);
  expect(looks).not.toHaveBeenCalled();
});

test.each([
  ['friendBtn', 'SOCIAL_FRIEND_REQ'],
  ['blackBtn', 'SOCIAL_BLOCK_REQ'],
] as const)('on a lord’s card a second tap on %s does not undo the first', async (name, sends) => {
  const client = await startClient({ account: 'rich' });
  askWorld(WorldConst.LOADAVA_REQ, 900_030);
  await client.wait(1000);
  const button = client.find(name);
  const before = rests(button);
  await client.tap(name);
  await client.wait(100);
  expect([before, client.server.requests(sends).length, rests(button)]).toEqual([false, 1, true]);
});

test('a card that takes the place of another takes no tap that was meant for the lord before', async () => {
  const client = await startClient({ account: 'rich' });
  askWorld(WorldConst.LOADAVA_REQ, 900_030);
  await client.wait(1000);
  const before = rests(client.find('blackBtn'));
  askWorld(WorldConst.LOADAVA_REQ, 900_031);
  await client.wait(100);
  expect([before, rests(client.find('blackBtn'))]).toEqual([false, true]);
});

test('a rally may not outwait its chief, and asks first if it would come late', async () => {
  const { client } = await start();
  const said = toasts();
  App.ViewManager.open(ViewConst.TeamAttack, dotNear({ t: rebelBoss, tid: 1, extCd: 640 }));
  const formation = vi.spyOn(App.ControllerManager, 'applyFunc');
  await taps(client, 'radioBtn2', 'radioBtn1', 'attackBtn');
  expect([said, client.find('contentLb').text]).toEqual([[App.tr(3143)], App.tr(3144)]);
  await client.tap('okBtn');
  expect(formation.mock.calls.find(([module]) => module === ControllerConst.Embattle)?.[2]).toMatchObject({
    battleType: EmbattleType.REBEL_BOSS,
    teamAtkTime: 600,
  });
});

test('a stockade that is too strong leads to weaker rebels', async () => {
  const { client, sent } = await start();
  const strong = Object.values(WorldConfig.camp).at(-1)?.id ?? 0;
  App.ViewManager.open(ViewConst.CampView, dotNear({ t: ViewDotType.camp, tid: strong }));
  await taps(client, 'atkOrSearchBtn');
  expect(sent('WORLD_FINDPOINTS_REQ')).toMatchObject([{ lv: 9, cType: SearchCategory.nm_rebel }]);
  await client.wait(1000);
  const { centerDotX = 0, centerDotY = 0 } = controllerOf(ControllerConst.World)?.getVisualAngle() ?? {};
  expect(worldOf(client.server.lord).land.at({ x: centerDotX, y: centerDotY })?.dot).toMatchObject({ tid: 9 });
});
