/*
 * Builds a table that maps names to ways of opening menus and windows with sample data. The map
 * entries go through `onMap`, which makes the records, shows them, centres the screen on the first
 * one and then runs a step on that screen. `ring`, `building` and `march` are narrower forms of it
 * that end in a dot's menu or a march's menu. The remaining entries are functions that return a
 * list of arguments.
 */
import type { TouchEvent } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import { joinAlliance } from '#tests/support/alliance.ts';
import { lordRecord } from '#tests/support/models.ts';
import { partNamed } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { mapAt } from '../world/map/openings.ts';
import { cityAt, marchOf, showArea, siteAt } from '../world/map/samples.ts';
import { worldModel } from '../world/neighbours.ts';
import { DotMsgTwoRes } from '../world/records/DotMsgTwoRes.ts';
import type { CardRecord, DotRecord, MarchRecord } from '../world/records/wire.ts';
import { getMapPosByStartDotPos } from '../world/rules/tiles.ts';
import { dotKeyOf } from '../world/rules/WorldGrid.ts';
import { WorldUtils } from '../world/WorldUtils.ts';
import { beginCityWar, dotNear, gathering, near, otherAlliance, ownAlliance, ownArmy, systemCity } from './samples.ts';

const { playerCity, fort, leagueMine, depot, bartizan } = ViewDotType;

type Screen = NonNullable<ReturnType<typeof WorldUtils.getWorldView>>;

/** A state of the world's screen: what stands in its middle, and what is then done there. */
function onMap(records: () => DotRecord[], then: (screen: Screen, tile: Point) => unknown) {
  // Shared by the two callbacks given to `mapAt`: `choose` fills it and the second one reads it,
  // so `choose` has to run first.
  let dots: DotRecord[] = [];
  // The records are made here and not while the table is built, because they read the world and
  // the lord at that moment. With an empty list the place comes from `near()` and no dot is shown
  // there, which is how the free tile entries work.
  const choose = () => {
    dots = records();
    return dots[0] ?? near();
  };
  return mapAt(choose, ({ x, y }) => {
    // The type of the first record goes into the middle's position, so the order of the records
    // matters: the others are only shown around it. Without a screen the last step is skipped.
    const screen = WorldUtils.getWorldView();
    const middle = getMapPosByStartDotPos(x, y, dots[0]?.t);
    showArea({ x, y }, dots);
    screen?.getWorldLayer()?.jumpToMapPos(middle.x, middle.y);
    if (screen) then(screen, { x, y });
  });
}

const ring = (record: (tile: Point) => DotRecord | DotRecord[], before?: () => unknown) =>
  onMap(
    () => {
      // Runs ahead of `record`, so that an army or a war is already in place when the record is
      // made and the menu reads it. `flat` lets `record` return one record or a list.
      before?.();
      return [record(near())].flat();
    },
    (screen, { x, y }) => {
      // The menu gets the model's own message, looked up by tile, not the raw record. The alliance
      // is joined just for the call that builds the menu and left straight after it.
      const dot = worldModel().getViewDotMsgByDotKey(dotKeyOf(x, y));
      const leave = joinAlliance(ownAlliance.lid);
      if (dot) screen.showDotMenu(dot, () => {});
      leave();
    },
  );

/**
 * `more` is spread last, so it wins over the default: the scaffold entry turns `cpl: 1` into 0.
 */
const building = (t: ViewDotType, tid: number, more: Partial<DotRecord>) =>
  ring((tile) => ({ t, ...tile, tid, cpl: 1, ...more }));

const march = (more: () => Partial<MarchRecord>) =>
  onMap(
    () => [],
    (screen, { x, y }) => {
      // The march runs along one row of constant `y` with the chosen tile halfway: for x = 100 it
      // goes from 97 to 103. `more` comes last and overrides the level and the alliance's fields.
      // The 1 given to `marchOf` is also what the lookup below asks for, so change both together.
      worldModel().movePush(marchOf(1, { x: x - 3, y }, { x: x + 3, y }, { lv: 39, ...otherAlliance, ...more() }));
      const record = worldModel().getTaskMovePush(1);
      if (record) screen.showWarLineHeroMenu(record, () => {});
    },
  );

const card = (more: Partial<CardRecord> = {}) =>
  new DotMsgTwoRes({
    ...near(),
    qq: 900,
    n: 'Wenzhao',
    al: 42,
    sc: 1_284_500,
    vlv: 5,
    mlv: 3,
    ic: 20001,
    lv: 14,
    pro: 2400,
    plv: 4,
    pl: 3000,
    zed: 18,
    ...more,
  });

/**
 * This table is built when the module loads, so whatever reads `lordRecord()` or `worldModel()`
 * has to stay inside an arrow function.
 */
export const openings: Openings = {
  'WorldBase.ringOwnCity': ring((tile) => cityAt(tile, { qq: lordRecord().id, pro: 70, ...ownAlliance })),
  'WorldBase.ringAlly': ring((tile) => cityAt(tile, { al: 40, ...ownAlliance })),
  'WorldBase.ringEnemy': ring((tile) => cityAt(tile, { al: 40, ...otherAlliance })),
  'WorldBase.ringShare': onMap(
    () => [cityAt(near(), { al: 40, ...otherAlliance })],
    (screen, { x, y }) => {
      // The menu must be open before its share button can be found by name and tapped. The card's
      // tap handler ignores its event, so an empty object will do.
      const dot = worldModel().getViewDotMsgByDotKey(dotKeyOf(x, y));
      if (dot) screen.showDotMenu(dot, () => {});
      const card = partNamed(screen, 'btnShare');
      card?.emit('tap', {} as TouchEvent);
    },
  ),
  'WorldBase.ringSite': ring((tile) => siteAt(tile, 301)),
  'WorldBase.ringGathering': ring(
    (tile) => siteAt(tile, 301),
    () => ownArmy(1, gathering),
  ),
  'WorldBase.ringOwnFort': building(fort, 101, { ...ownAlliance, pg: 36_000 }),
  'WorldBase.ringScaffold': building(fort, 101, { ...ownAlliance, cpl: 0, pg: 9000, sp: 3 }),
  'WorldBase.ringEnemyFort': building(fort, 101, { ...otherAlliance, delCd: 3000 }),
  'WorldBase.ringAllianceMine': building(leagueMine, 301, { ...ownAlliance, extCd: 7000 }),
  'WorldBase.ringDepot': building(depot, 401, ownAlliance),
  'WorldBase.ringTower': building(bartizan, 201, otherAlliance),
  'WorldBase.ringCapital': ring(() => systemCity(1)),
  'WorldBase.ringGuardedCity': ring(() => systemCity(5), beginCityWar),
  'WorldBase.ringBesiegedCity': ring(() => systemCity(5, { nps: 0, ...otherAlliance }), beginCityWar),
  'WorldBase.freeTile': onMap(
    () => [],
    (screen, { x, y }) => screen.showMigrationMenu(x, y, () => {}),
  ),
  'WorldBase.migration': onMap(
    () => [cityAt({ x: worldModel().x, y: worldModel().y }, { qq: lordRecord().id, n: lordRecord().n })],
    (screen) => screen.showMigrationView(),
  ),
  'WorldBase.migrationBlocked': onMap(
    () => [{ t: ViewDotType.rebel, tid: 2, ...near() }],
    (screen) => screen.showMigrationView(),
  ),
  'WorldBase.placeFort': onMap(
    () => [],
    (screen) => screen.showLeaguePlaceView(LeagueBuildType.fort, 101),
  ),
  'WorldBase.ownMarch': march(() => ({ i: lordRecord().id, n: lordRecord().n, u: [{ k: lordRecord().id, v: 1 }] })),
  'WorldBase.otherMarch': march(() => ({})),
  // The 830 stands in the text and in `consumeVo`, so keep the two equal.
  DetectInquiry: () => [
    { content: App.tr(3139, 830, 'Black Mountain Rebels'), consumeVo: { id: 3, c: 830 }, handler() {} },
  ],
  TeamAttack: () => [dotNear({ t: playerCity, n: 'Wenzhao' })],
  PlayerCityInfo: () => [{ dotMsgTwoRes: card({ ln: 'Tiger Guard' }) }],
  'PlayerCityInfo.fromChat': () => [{ dotMsgTwoRes: card(), isShowReport: true }],
  'PlayerCityInfo.otherServer': () => [
    {
      dotMsgTwoRes: card(),
      isShowconBtn: true,
      chatData: { c: 17, st: 0, sAct: { aid: 1, n: '', ava: { sn: 'S12' } } },
    },
  ],
  // Takes the card itself, where `PlayerCityInfo` takes an object that holds it in `dotMsgTwoRes`.
  PlayerCityMeInfo: () => [card()],
  CampView: () => [dotNear({ t: ViewDotType.camp, tid: 1 })],
};
