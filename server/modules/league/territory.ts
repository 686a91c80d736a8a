/*
 * Lets a member place, tear down and look after his alliance's buildings, answering the client's
 * requests about them. A request finds its building in the lord's own world by the id it got when
 * it was placed, and what must hold for all members goes through the same building in the other
 * worlds. Later steps, such as helpers, demolition and foes, are put on the world's agenda, and
 * these callbacks check the building again when they fall due, since it may have changed
 * meanwhile.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotKeyOf } from '#modules/world/world/rules/WorldGrid.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { takenBy } from '../world/finding.ts';
import { ofAlliance, type Place } from '../world/land/Place.ts';
import { addPlace } from '../world/places.ts';
import { surroundings, worldOf } from '../world/surroundings.ts';
import { buildingsOf, isSame, nameOf, tableOf } from './buildings.ts';
import { findEstate, lastPlayers } from './estate.ts';
import { LogLine } from './League.ts';
import { checkMember, checkRight, leagueOf } from './membership.ts';
import {
  alliesAt,
  beset,
  crewRecord,
  inAllWorlds,
  keepPace,
  pullDown,
  recordOf,
  settleIn,
  siteOf,
  summon,
  tellSite,
} from './sites.ts';
import { victimsOf } from './towers.ts';

/** Seconds until a new building has its first helper. */
const firstHelp = 4;
/** Seconds until each further one comes. */
const nextHelp = 8;
/** Seconds that it takes to pull a building down. */
const demolition = 120;
/** Seconds that a mine lasts. */
const mineLife = 3 * 86_400;
/** Members who help to build. */
const helpers = 3;
/** Members who gather at a mine. */
const gatherers = 3;
/** Seconds in which one of these fills his carts. */
const shift = 3600;
/** Seconds between two foes who strike at a fort that the lord looks at. */
const peace = 300;

/**
 * Kept per lord, not per fort, so looking at several forts in turn brings no more foes than
 * looking at one.
 */
interface Territory {
  /** When the next foe may come. */
  nextFoe: number;
}

/**
 * The id is the key of the tile the building was placed on. Places of other kinds are passed over,
 * and undefined comes back if nothing matches. Whose building it is goes unchecked here; callers
 * who care use ownBuilding or compare lid.
 */
const buildingNamed = (lord: Lord, id: number): Place | undefined =>
  [...worldOf(lord).land.places].find(({ dot }) => tableOf[dot.t] && dot.lbid === id);

/** The alliance on whose border the lord's city stands. */
export const neighbourOf = (lord: Lord): number | undefined => {
  // The nearest fort to his home decides, whoever owns it; with no fort on the land the result is
  // undefined.
  const { land, home } = worldOf(lord);
  return land.nearest(home, ({ dot }) => dot.t === ViewDotType.fort)?.dot.lid;
};

/** The alliance's buildings in the lord's world. */
export const territory: GameModule<Territory> = {
  state: () => ({ nextFoe: 0 }),

  requests: handlers({
    LEAGUE_LOAD_BUILD_REQ: (lord) => ({ builds: buildingsOf(lord).map(recordOf) }),

    LEAGUE_PLACE_BUILD_REQ(lord, { x, y, tid, type }) {
      const { league } = checkRight(lord, 'power5');
      const row = lord.tables.row(tableOf[type] ?? '', tid) ?? refuse(Reason.unknown);
      const { land, agenda } = worldOf(lord);
      const size = row.grid;
      const places = buildingsOf(lord);
      const start = { x, y };
      const isFort = type === ViewDotType.fort;
      const ground = land.territory.get(dotKeyOf(x, y));
      land.settle(start, size);
      if (places.some((place) => isSame(place, type, tid))) refuse(Reason.alreadyDone);
      if (isFort && (league.members.size < row.people || league.power < row.strength)) refuse(Reason.notReached);
      if (type === ViewDotType.bartizan && league.stage < row.stage) refuse(Reason.notReached);
      // A fort founds new territory, so its tile must belong to nobody, while any other building
      // needs a tile that his own alliance already holds.
      if (!land.isFree(start, size) || (isFort ? !!ground : ground?.leagueId !== league.id)) refuse(Reason.placeTaken);

      // A building starts with cpl 0; the code here takes cpl 1 to mean that it stands finished.
      const dot = {
        t: type as ViewDotType,
        ...start,
        tid,
        lbid: dotKeyOf(x, y),
        cpl: 0,
        pg: 0,
        sp: 0,
        ...ofAlliance(league.alliance),
      };
      const ruin = type === ViewDotType.leagueMine && {
        leavesAt: agenda.now + mineLife,
        // The callback names place before that constant is set, which works only as long as nobody
        // calls it until addPlace has returned.
        left: () => pullDown(lord, place),
      };
      const place: Place = addPlace(lord, { dot, size, ...ruin });
      siteOf(lord, place);
      tellSite(lord, place);
      league.write(LogLine.placed, lord.record.n, row.name);
      // Helpers come after 4, 12 and 20 seconds. The check runs when each is due, so a building
      // finished by then gets no further one.
      for (let turn = 0; turn < helpers; turn++)
        agenda.after(firstHelp + nextHelp * turn, () => place.dot.cpl !== 1 && summon(lord, place));
    },

    LEAGUE_DISMANTLE_BUILD_REQ(lord, { bid }) {
      checkRight(lord, 'power5');
      const place = ownBuilding(lord, bid);
      if (place.tornDownAt) refuse(Reason.alreadyDone);
      for (const [each, same] of inAllWorlds(lord, place)) tearDown(each, same, lord.record.n);
    },
    LEAGUE_CANCEL_DISMANTLE_REQ(lord, { bid }) {
      checkRight(lord, 'power5');
      const place = ownBuilding(lord, bid);
      if (!place.tornDownAt) refuse(Reason.tooLate);
      for (const [each, same] of inAllWorlds(lord, place)) {
        // The demolition already on the agenda is not taken off; when it falls due it finds no
        // tornDownAt and does nothing.
        delete same.tornDownAt;
        tellSite(each, same);
      }
    },

    LEAGUE_BUILD_LOOK_TROOP_REQ(lord, { buildId }) {
      const place = buildingNamed(lord, buildId);
      if (!place) return {};
      const { crews } = siteOf(lord, place);
      const isOwn = place.dot.lid === leagueOf(lord)?.id;
      if (isOwn && crews.size === 0) summon(lord, place);
      if (isOwn && place.dot.cpl === 1 && place.dot.t === ViewDotType.fort) bringFoe(lord, place);
      return { infos: [...crews].map(crewRecord) };
    },

    LEAGUE_MINE_COLLECT_REQ(lord, { buildId }) {
      const place = buildingNamed(lord, buildId);
      if (!place) return {};
      const { agenda } = worldOf(lord);
      const { finishedAt, left } = siteOf(lord, place);
      // Nobody may be credited with crop from before the mine was finished or before the latest
      // departure noted in left.
      const freeSince = Math.max(finishedAt, ...left.values());
      const perSecond = lord.tables.number('league_mine', place.dot.tid ?? 0, 'crop') / 3600;
      for (let turn = alliesAt(lord, place).length; turn < gatherers; turn++) {
        // Gatherers are given staggered starts. With one ally present, turns 1 and 2 began 1800
        // and 2700 seconds ago, which leaves them 1800 and 900 seconds of the shift, unless
        // freeSince is later and cuts their time short.
        const since = Math.max(freeSince, agenda.now - 900 * (turn + 1));
        // The load is a function that reads the clock anew, so it grows between calls: at 7200 an
        // hour, 1800 seconds give 3600.
        settleIn(lord, place, () => Math.floor((agenda.now - since) * perSecond), since + shift - agenda.now);
      }
      return { cols: [...siteOf(lord, place).crews].map(crewRecord) };
    },

    LEAGUE_TOWER_HARM_REQ(lord, { buildId }) {
      const place = buildingNamed(lord, buildId);
      const infos = place ? victimsOf(place) : [];
      return { th: infos.reduce((sum, { totalHarm }) => sum + totalHarm, 0), infos };
    },
  }),

  joinsAlliance(lord) {
    findEstate(lord, checkMember(lord).league);
  },
  // The league is read from his membership, so this has to run while he still has it.
  leavesAlliance(lord) {
    lastPlayers.set(checkMember(lord).league, lord);
  },
  allyLeaves(lord, member) {
    // The crews are copied into a list first, so that one leaving cannot disturb the loop.
    const crews = buildingsOf(lord).flatMap((place) => [...siteOf(lord, place).crews]);
    for (const crew of crews) if (crew.id === member) crew.leave();
  },

  /** What other players of his alliance build or tear down goes on while they are away. */
  settle(lord) {
    keepPace(lord);
    // Only a lord with a connection moves the others on, and only those without one; the rest
    // settle for themselves.
    if (!lord.send) return;
    for (const other of leagueOf(lord)?.lords() ?? []) if (!other.send) surroundings.settle?.(other);
  },

  /** A fort that stands strengthens all members. */
  lasting(lord) {
    const hasFort = buildingsOf(lord).some(({ dot }) => dot.t === ViewDotType.fort && dot.cpl === 1);
    return hasFort ? toNumbers(lord.tables.text('league_init', 'addBuff', 'value'), ';') : [];
  },
};

/**
 * A missing building and one of another alliance get the same refusal.
 */
function ownBuilding(lord: Lord, id: number): Place {
  const { league } = checkMember(lord);
  const place = buildingNamed(lord, id);
  return place?.dot.lid === league.id ? place : refuse(Reason.nothingThere);
}

function tearDown(lord: Lord, place: Place, officer: string): void {
  const { agenda, land } = worldOf(lord);
  place.tornDownAt = agenda.now + demolition;
  agenda.after(demolition, () => {
    // Guards against a cancelled and renewed demolition. Begun at 0, cancelled at 50 and begun
    // again at 60, it is due at 180: the first callback, at 120, sees 180 and stops, and the
    // second pulls the building down. The one second of slack allows for a clock that runs
    // slightly behind.
    const isDue = !!place.tornDownAt && place.tornDownAt <= agenda.now + 1;
    if (!isDue || !land.places.has(place)) return;
    // He may have left the alliance since.
    const league = leagueOf(lord);
    if (league && league.id === place.dot.lid) league.write(LogLine.tornDown, officer, nameOf(lord, place));
    pullDown(lord, place);
  });
  tellSite(lord, place);
}

/** Now and then, while the lord looks at the garrison and has no army there. */
function bringFoe(lord: Lord, place: Place): void {
  const state = lord.of(territory);
  const { agenda } = worldOf(lord);
  if (state.nextFoe > agenda.now) return;
  // The time is set before the foe is on his way, so that further looks cannot call more. A look
  // at 1000 brings one at 1015 and the next no sooner than a look at 1300. If the lord has taken
  // the place by then, the foe stays away, but the wait still counts.
  state.nextFoe = agenda.now + peace;
  agenda.after(15, () => worldOf(lord).land.places.has(place) && !takenBy(lord).has(place) && beset(lord, place));
}
