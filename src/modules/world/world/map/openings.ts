/*
 * Gives the gallery a table of map scenes, each a place to look at and, for some, made-up objects,
 * marches or a popup to put there. An entry made by mapAt enters the world first, then centres the
 * map, asks the server for the area, and runs its stage callback only after the answer. That order
 * matters because showArea feeds its objects through the same model call as a server answer, so
 * one that came later would be applied over the scene. Tiles are reckoned from one stretch of open
 * land unless the entry names its own.
 */
import type { TouchEvent } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType as Kind } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { whileStandingIn } from '#tests/support/standIn.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { attackOnCity, ownArmy } from '../../menus/samples.ts';
import { worldModel } from '../neighbours.ts';
import type { DotRecord } from '../records/wire.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldConst } from '../WorldConst.ts';
import { SysCityWarState, TaskState } from '../WorldEnums.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { cityAt, enterWorld, landRound, marchOf, showArea, siteAt } from './samples.ts';

/** Open land. */
const plain = { x: 232, y: 272 };

/** The tile `right` half tiles right of `from` and `down` below it; both numbers are even, or both odd. */
const at = (right: number, down: number, from: Point = plain): Point => ({
  x: from.x + (down - right) / 2,
  y: from.y + (down + right) / 2,
});

/**
 * Gives 0 while the player's record is not there. Scenes call it when they are staged, so the id
 * is that of the current login.
 */
const me = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id ?? 0;
/**
 * Fields in `more` are spread last and win over the kind, id and tile. The alliance's buildings
 * are made with it too.
 */
const foe = (t: Kind, tid: number, tile: Point, more: Partial<DotRecord> = {}): DotRecord => ({
  t,
  tid,
  ...tile,
  ...more,
});
const wounded = { trp: 600, ztrp: 1000 };

/** The map at a tile. `stage` runs once the server has told what is there. */
export const mapAt = (tile: Point | (() => Point | undefined), stage?: (tile: Point) => void) => {
  // Looked up at each use, not when the table is built, since worldModel() throws while the world
  // is not registered. A function that finds no tile falls back to the open land.
  const place = () => (typeof tile === 'function' ? tile() : tile) ?? plain;
  return {
    args() {
      enterWorld();
      return [] as const;
    },
    after() {
      const { x, y } = place();
      WorldUtils.hideWorldDotUi();
      WorldUtils.getWorldLayer()?.jumpToDotPos(x, y);
      // Without a request to wait for, the chain stops here and `stage` does not run.
      const asked = App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_ARROUNDDOT_REQ, x, y);
      void asked
        ?.done()
        .then(() => App.TimerManager.doTimer(300, 1, () => stage?.(place()), WorldUtils.getWorldView()));
    },
  };
};

const objects = (dots: () => DotRecord[]) => mapAt(plain, () => showArea(plain, dots()));

/**
 * In the scene of cities the site starts at (235, 276), so its places are (235, 276), (235, 275),
 * (234, 276) and (234, 275), with the owners me(), 900, 0 and 901 in that order.
 */
export const openings: Openings = {
  WorldBase: mapAt(() => worldModel().getMyCityDotPos()),
  'WorldBase.cities': objects(() => [
    cityAt(at(-1, -5), { pt: 600, plv: 1, sign: 'Come in peace' }),
    cityAt(at(1, -1), { pro: 30, plv: 7 }),
    cityAt(at(-1, 3), { qq: me(), did: 102, n: 'Your City' }),
    ...siteAt(at(1, 7), 503).map((place, index) => ({ ...place, oid: [me(), 900, 0, 901][index] })),
  ]),
  'WorldBase.alliance': mapAt(plain, () => {
    const owned = { lid: 7, ln: 'Tigers', cpl: 1 };
    const buildings = [
      foe(Kind.fort, 101, at(0, -4), { ...owned, lbid: 1, pt: 600 }),
      foe(Kind.leagueMine, 303, at(-1, 1), { ...owned, cpl: 0 }),
      foe(Kind.bartizan, 201, at(2, 2), owned),
      foe(Kind.depot, 401, at(0, 6), owned),
    ];
    // A cover of 1 gives 4 by 4 tiles. The fort stands at (230, 270), so its land runs from (228,
    // 268) to (231, 271); the depot's runs from (233, 273) to (236, 276), and the two do not
    // overlap.
    showArea(plain, buildings, [...landRound(at(0, -4), 1, 7, 1), ...landRound(at(0, 6), 1, 7, 2)]);
  }),
  'WorldBase.ownAlliance': mapAt(plain, () => {
    const owned = { lid: 7, ln: 'Tigers', cpl: 1 };
    // From (232, 272) these come to (231, 271) for the fort and (235, 274) for the ally's city,
    // where the march below ends.
    const [fort, ally] = [at(0, -2), at(-1, 5)];
    const dots = [
      foe(Kind.fort, 101, fort, { ...owned, lbid: 1 }),
      foe(Kind.bartizan, 201, at(1, 1), owned),
      foe(Kind.bartizan, 201, at(-1, -7), { ...owned, cpl: 0 }),
      cityAt(ally, owned),
    ];
    // isMyLeague() compares with the id that getLeague() gives, so the area and the march are
    // shown inside this callback, where that id is the 7 of the buildings.
    whileStandingIn(ControllerConst.League, { getLeague: () => ({ id: 7 }) }, () => {
      showArea(plain, dots, landRound(fort, 1, 7, 1));
      worldModel().movePush(marchOf(9001, at(3, 3), ally, { lid: 8, tlid: 7, et: Kind.playerCity }));
    });
  }),
  'WorldBase.fights': mapAt(plain, () => {
    const dots = [foe(Kind.rebel, 6, at(-1, -3)), cityAt(at(0, 4))];
    showArea(plain, dots);
    // The battles take their tiles from the objects themselves, (231, 270) and (234, 274), and the
    // index serves as a different army number for each.
    for (const [army, { x, y }] of dots.entries()) worldModel().notify(ProtoType.WORLD_FIGHT_PUSH, x, y, army);
  }),
  'WorldBase.rebels': objects(() => [
    foe(Kind.rebel, 6, at(-1, -7)),
    foe(Kind.rebelBoss, 1, at(1, -3), { iw: 1 }),
    foe(Kind.camp, 3, at(-1, 1)),
    foe(Kind.imperialCourt, 1007, at(2, 2)),
    foe(Kind.snowman, 1, at(0, 6)),
  ]),
  'WorldBase.hunts': objects(() => [
    foe(Kind.dongzhou, 1, at(-1, -5), wounded),
    foe(Kind.dz_rebel, 3, at(2, -2)),
    foe(Kind.zhangjiao, 1, at(-1, 1), wounded),
    foe(Kind.zj_rebel, 3, at(2, 2)),
    foe(Kind.nanman, 1, at(0, 6), { ...wounded, iw: 1 }),
  ]),
  'WorldBase.camps': objects(() => [
    foe(Kind.nm_rebel, 2, at(0, -4)),
    foe(Kind.threeCamp, 101, at(1, -1)),
    foe(Kind.threeBoss, 11, at(0, 4)),
  ]),
  'WorldBase.capital': mapAt(() => WorldConfig.getCityStartDotPos(1)),
  'WorldBase.war': mapAt(
    () => WorldConfig.getCityStartDotPos(30),
    (tile) => {
      // The model gets its data first and the notifications follow, so listeners find it there.
      // City 30 has to be the same in the tile lookup, the object and both pushes.
      worldModel().loadCityActOpen({ s: SysCityWarState.open, cd: 1800, tc: 3600 });
      showArea(tile, [{ t: Kind.systemCity, s: 30, cf: 1, ...tile }]);
      worldModel().addCityNpcPush({ cid: 30, cd: 60 });
      worldModel().notify(ProtoType.WORLD_CITYWARACT_PUSH);
      worldModel().notify(ProtoType.CITY_NPC_PUSH, 30);
    },
  ),
  'WorldBase.marches': mapAt(
    () => worldModel().getMyCityDotPos(),
    (home) => {
      // One march leaves home, two come in and the last passes from one side to the other. Each
      // needs an id of its own; 9001 is also given to ownArmy, while 9005 has no march here.
      const city = { st: Kind.playerCity };
      worldModel().movePush(marchOf(9001, home, at(2, -12, home), { ...city, i: me() }));
      worldModel().movePush(marchOf(9002, at(-3, 9, home), home, { et: Kind.playerCity }));
      worldModel().movePush(marchOf(9003, at(5, 7, home), home, { et: Kind.playerCity, mt: 2 }));
      worldModel().movePush(marchOf(9004, at(9, -5, home), at(-11, -3, home)));
      ownArmy(9001);
      ownArmy(9005, { s: TaskState.back, cd: 720, tcd: 900 });
      attackOnCity();
    },
  ),
  'WorldBase.signs': mapAt(plain, () => App.ViewManager.open(ViewConst.HomeActIconView)),
  'WorldBase.smallMap': mapAt(plain, () => WorldUtils.getWorldView()?.smallMapBtn.emit('tap', {} as TouchEvent)),
  'WorldBase.queue': mapAt(plain, () => App.ViewManager.open(ViewConst.WorldQueue)),
  'WorldBase.closed': mapAt({ x: 241, y: 233 }),
  'WorldBase.top': mapAt({ x: 2, y: 2 }),
  'WorldBase.snow': mapAt({ x: 1, y: 250 }),
  'WorldBase.desert': mapAt({ x: 470, y: 1 }),
  'WorldBase.bottom': mapAt({ x: 499, y: 499 }),
  // Needs no map, so it skips mapAt: the attack is set up before the empty arguments are returned.
  WorldRedBorder() {
    attackOnCity();
    return [];
  },
};
