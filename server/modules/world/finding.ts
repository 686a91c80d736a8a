import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { share } from '../chat/board.ts';
import { bossArmy } from './armies/bosses.ts';
import { wholeSite } from './armies/company.ts';
import { gatherings } from './armies/Gathering.ts';
import { loot } from './armies/raid.ts';
import { type Place, rebels } from './land/Place.ts';
import { soonestRally } from './March.ts';
import { addPlace, awaitLeaving, dotOf } from './places.ts';
import { garrisonOf, goodsIn } from './recovery.ts';
import { fileReport, tablesOfDots } from './reports.ts';
import { worldOf } from './surroundings.ts';

/** Seconds in which a lord calls a rally against whom he has found. */
const planning = 60;

const tileOf = ({ dot: { x, y } }: Place): Point => ({ x, y });

/** Finds, scouts and marks places. */
export const finding: GameModule = {
  requests: handlers({
    WORLD_FINDPOINTS_REQ(lord, { lv, cType, x, y }) {
      const { land } = worldOf(lord);
      if (!land.terrain.grid.isTile(x, y)) refuse(Reason.unknown);
      const taken = takenBy(lord);
      const isWanted = (place: Place) => {
        const { t, tid = 0, oid } = place.dot;
        const row = t === ViewDotType.mine && !oid ? lord.tables.row('world_mine', tid) : undefined;
        return row?.type === cType && row.level === lv && !taken.has(place);
      };
      // Who is too weak for the rebels of an event, or for a stockade, rises by beating plain ones of the next level.
      const ofEvent = eventRebelsNear(lord, { x, y }, lv, cType);
      const wantsRebels = cType === SearchCategory.rebel || cType in eventRebels;
      const found =
        ofEvent ?? (wantsRebels ? rebelsNear(lord, { x, y }, lv, 12) : land.nearest({ x, y }, isWanted, 40));
      return found ? { ...tileOf(found), ty: found.dot.t } : refuse(Reason.nothingThere);
    },

    WORLD_REBELBIR_REQ(lord, { mid }) {
      const { storyRebels, home } = worldOf(lord);
      const level = new Map(lord.tables.pairs('plot_init', 'rollSet', 'value')).get(mid) ?? refuse(Reason.unknown);
      if (!storyRebels.includes(mid)) storyRebels.push(mid);
      rebelsNear(lord, home, level, 3);
      return { rbs: storyRebels };
    },

    /** Only a search that finds somebody uses up the compass. */
    ITEM_LOCATION_REBEL_HEAD_REQ(lord) {
      const { land, home, agenda } = worldOf(lord);
      const price = [[Items.compass, 1]] as const;
      lord.checkPrice(price);
      awaitLeaving(lord);
      agenda.catchUp();
      const taken = takenBy(lord);
      const stays = ({ dot, leavesAt = Number.POSITIVE_INFINITY }: Place) =>
        agenda.now + planning + soonestRally(lord, dot) < leavesAt;
      const isWanted = (place: Place) => place.dot.t === ViewDotType.rebelBoss && !taken.has(place) && stays(place);
      const found = land.nearest(home, isWanted);
      if (found) lord.pay(price);
      return found ? { p: tileOf(found) } : {};
    },

    WORLD_SCOUT_REQ(lord, tile) {
      const { tables } = lord;
      const place = placeAt(lord, tile);
      const { dot, neighbour } = place;
      const isCity = dot.t === ViewDotType.playerCity;
      const found = isCity ? undefined : tables.row(tablesOfDots[dot.t] ?? '', dot.tid ?? 0);
      const price = isCity ? tables.text('avatar_levelup', dot.al ?? 0, 'spy') : found?.spy;
      if (!price) return refuse(Reason.unknown);
      if (dotOf(lord, place).pt) refuse(Reason.shielded);
      lord.pay(price);
      const guard = found?.group ? bossArmy(tables, Number(found.group), dot) : undefined;
      const foe = neighbour ? garrisonOf(lord, place, neighbour) : guard;
      const gained = isCity ? loot.map((k) => ({ k, v: goodsIn(lord, place, k) })) : [];
      const mid = fileReport(lord, {
        kind: 'scouting',
        dot: dotOf(lord, place),
        foe,
        gained,
        own: ownArmiesAt(lord, place),
        holds: place.away && Math.max(0, (place.backAt ?? 0) - lord.now),
      });
      return { isuc: 1, mid };
    },

    WORLD_SHAREDOT_REQ(lord, { x, y, ca }) {
      if (!worldOf(lord).land.terrain.grid.isTile(x, y)) refuse(Reason.unknown);
      share(lord, ca, SharedKind.place, [nameAt(lord, { x, y }), x, y], { pv: { x, y } });
    },

    WORLD_COLLETPOINTLOAD_REQ: (lord) => ({ cps: worldOf(lord).bookmarks }),

    WORLD_COLLETPOINT_REQ(lord, { x, y, cType, lv, name }) {
      const world = worldOf(lord);
      const others = world.bookmarks.filter((other) => other.x !== x || other.y !== y);
      if (others.length >= lord.tables.setting('world_init', 'collectMax')) refuse(Reason.noTriesLeft);
      const bookmark = { uuid: lord.realm.newId(), x, y, lv, name, ctype: cType, createTime: lord.now * 1000 };
      world.bookmarks = [...others, bookmark];
      return { cps: [bookmark] };
    },

    WORLD_DELCOLLETPOINT_REQ(lord, { uuid }) {
      const world = worldOf(lord);
      world.bookmarks = world.bookmarks.filter((bookmark) => bookmark.uuid !== uuid);
      return { uuid };
    },
  }),
};

/** What stands there, as its card on the map calls it. */
function nameAt(lord: Lord, tile: Point): string {
  const place = worldOf(lord).land.at(tile);
  if (!place) return 'Open land';
  const { t, s = 0, tid = s, n = '' } = dotOf(lord, place);
  return lord.tables.row(tablesOfDots[t] ?? '', tid)?.name ?? n;
}

export const placeAt = (lord: Lord, tile: Point): Place => worldOf(lord).land.at(tile) ?? refuse(Reason.nothingThere);

/** The lord's armies that gather at a place, or guard an ally's city there; not one that tears at a fort. */
const ownArmiesAt = (lord: Lord, place: Place) =>
  [...worldOf(lord).armies.values()]
    .filter(({ target, state, order }) => {
      const isGuard = state === TaskState.garrison && order.type === WorldTaskType.garrison;
      return target === place && (isGuard || state === TaskState.collection);
    })
    .map((own) => ({
      army: own.army,
      har: [...lord.of(gatherings)].find(({ army }) => army === own)?.load ?? [],
    }));

/** Where the lord's armies are, or will be: a second one would come too late. Of a resource site, all of it. */
export const takenBy = (lord: Lord): ReadonlySet<Place | undefined> => {
  const out = [...worldOf(lord).armies.values()].filter(({ state }) => state !== TaskState.back);
  const places = out.map(({ order }) => worldOf(lord).land.at(order));
  return new Set(places.flatMap((place) => (place?.dot.t === ViewDotType.mine ? wholeSite(lord, place) : place)));
};

/** The nearest rebels of a level. Where there are none within reach, some come: nobody shall be stuck on the ladder. */
export function rebelsNear(lord: Lord, from: Point, level: number, reach: number): Place {
  const { land } = worldOf(lord);
  const tid = lord.tables.rows('world_rebel').find((row) => row.level === level)?.id ?? refuse(Reason.nothingThere);
  const taken = takenBy(lord);
  const isWanted = (place: Place) => place.dot.t === ViewDotType.rebel && place.dot.tid === tid && !taken.has(place);
  const found = land.nearest(from, isWanted, reach);
  return found ?? addPlace(lord, rebels(land.freeNear({ x: from.x + 2, y: from.y + 2 }, 1), tid));
}

/** The kinds of rebels that events bring, by what the client asks for. */
const eventRebels: Readonly<Record<number, ViewDotType | undefined>> = {
  [SearchCategory.dz_rebel]: ViewDotType.dz_rebel,
  [SearchCategory.zj_rebel]: ViewDotType.zj_rebel,
  [SearchCategory.nm_rebel]: ViewDotType.nm_rebel,
  [SearchCategory.threeCamp]: ViewDotType.threeCamp,
};

/** Nothing while their event does not run, or if it has none of that level. */
function eventRebelsNear(lord: Lord, from: Point, level: number, category: number): Place | undefined {
  const { land } = worldOf(lord);
  const kind = eventRebels[category];
  const any = [...land.places].find(({ dot }) => dot.t === kind);
  const row = any && lord.tables.rows(tablesOfDots[any.dot.t] ?? '').find((each) => each.level === level);
  if (!row) return undefined;
  // All vanguards that are out suit the lord, and others of that level may be of his own camp.
  const isVanguard = kind === ViewDotType.threeCamp;
  const tid = isVanguard ? any.dot.tid : row.id;
  const taken = takenBy(lord);
  const isWanted = ({ dot }: Place) => dot.t === kind && (isVanguard || dot.tid === tid);
  const found = land.nearest(from, (place) => isWanted(place) && !taken.has(place), 12);
  const start = () => land.freeNear({ x: from.x + 2, y: from.y + 2 }, any.size);
  return found ?? addPlace(lord, { ...any, origin: undefined, dot: { ...any.dot, ...start(), tid } });
}

/** Where a neighbour of that name lives, or gathers, among those that the lord has seen. */
export function whereIs(lord: Lord, name: string, kind: ViewDotType): Point | undefined {
  const { land, home } = worldOf(lord);
  land.settle(home, 20);
  const isCalledSo = (other = '') => other.toLowerCase() === name.toLowerCase();
  const found = [...land.places].find(({ dot, neighbour }) => dot.t === kind && isCalledSo(neighbour?.name));
  return found && tileOf(found);
}
