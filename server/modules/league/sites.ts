import { sortedBy } from '#common/records/sortedBy.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign, extend } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { TroopsRecord } from '#modules/league/league/records/wire.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { DotRecord, TaskRecord } from '#modules/world/world/records/wire.ts';
import { dotKeyOf } from '#modules/world/world/rules/WorldGrid.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { heroFigures } from '#resource/tables/src/economy.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import { buildersBoost, leagueBuildAct } from '../activity/allianceContests.ts';
import { isRunning } from '../activity/events.ts';
import { News, newsForAlliance } from '../chat/news.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { post } from '../mail/mailbox.ts';
import { type Appointment, secondsUntil } from '../world/Agenda.ts';
import type { FieldArmy } from '../world/armies/FieldArmy.ts';
import { standGuard } from '../world/armies/guard.ts';
import { after } from '../world/armies/troops.ts';
import { challenge, sendFoe, way } from '../world/foes.ts';
import { ofAlliance, type Place, progressOf } from '../world/land/Place.ts';
import { heroesAt } from '../world/land/strength.ts';
import { March, type Marchers } from '../world/March.ts';
import { addPlace, dotOf, removePlace, tellPlace, tellTerritory } from '../world/places.ts';
import { meritFor } from '../world/reports.ts';
import { worldOf } from '../world/surroundings.ts';
import { buildingsOf, isSame, nameOf, tableOf } from './buildings.ts';
import { sentBy } from './helpers.ts';
import { LogLine } from './League.ts';
import { leagueOf } from './membership.ts';
import { noteDeed } from './presence.ts';
import { passTowers } from './towers.ts';

/** Who works at the buildings of alliances, guards them, or strikes at them. */

/** Seconds in which one army alone raises any building, or tears it down. */
const work = 300;
/** Seconds that a siege lasts. */
const siege = 60;

/** An army at a building, or on its way there. */
interface Crew {
  /** As the server's marches name it. */
  readonly id: number;
  /** Holds what is left of its army: the lord's `FieldArmy`, the `Foe`, or an object of its own for a made-up member. */
  readonly troops: { army: Army };
  readonly marchers: Marchers;
  /** Present while it marches. */
  march?: March;
  readonly own?: FieldArmy;
  /** Where a foe has come from. */
  readonly city?: DotRecord;
  /** What it has gathered by now. */
  readonly gathered?: () => number;
  leave(): void;
}

interface Site {
  readonly crews: Set<Crew>;
  /** How much of the building stood `at` that second. `dot.sp` is how fast that has changed since. */
  base: { at: number; done: number };
  end: Appointment | undefined;
  /** When it was built; 0 if it has always stood there. */
  finishedAt: number;
  /** When members who gathered there have left, by their ids. */
  readonly left: Map<number, number>;
}

const sites = new WeakMap<Place, Site>();

export function siteOf(lord: Lord, place: Place): Site {
  const known = sites.get(place);
  if (known) return known;
  const { agenda } = worldOf(lord);
  const site: Site = {
    crews: new Set(),
    base: { at: agenda.now, done: progressOf(place) },
    end: undefined,
    finishedAt: 0,
    left: new Map(),
  };
  const whole = wholeOf(lord, place);
  place.progress = () => {
    const built = site.base.done + (place.dot.sp ?? 0) * (agenda.now - site.base.at);
    return Math.floor(Math.max(0, Math.min(whole, built)));
  };
  sites.set(place, site);
  return site;
}

const wholeOf = (lord: Lord, { dot }: Place): number =>
  lord.tables.number(tableOf[dot.t] ?? '', dot.tid ?? 0, 'buildvalue');
const hasArrived = ({ march }: Crew) => !march;
const isAlly = ({ dot }: Place, { marchers }: Crew) => marchers.lid === dot.lid;

/** The crews of the alliance that owns the building. */
export const alliesAt = (lord: Lord, place: Place): Crew[] =>
  [...siteOf(lord, place).crews].filter((crew) => isAlly(place, crew));

export function recordOf(place: Place) {
  const { dot, leavesAt, tornDownAt } = place;
  return {
    id: dot.lbid ?? 0,
    type: dot.t,
    tid: dot.tid ?? 0,
    p: { x: dot.x, y: dot.y },
    progress: progressOf(place),
    complete: dot.cpl === 1 ? 1 : 0,
    ...(tornDownAt && { delCd: secondsUntil(tornDownAt) }),
    ...(leavesAt && { extCd: secondsUntil(leavesAt) }),
  };
}

/** Tells the map, the alliance's list and the armies that work there. */
export function tellSite(lord: Lord, place: Place): void {
  tellPlace(lord, place);
  if (place.dot.lid === leagueOf(lord)?.id) lord.push('LEAGUE_BUILD_UPDATE_PUSH', { builds: [recordOf(place)] });
  for (const { own } of siteOf(lord, place).crews) own?.tell();
}

/** Somebody has come or gone: those who are there go on building, or tear it down. */
function goOn(lord: Lord, place: Place): void {
  const site = siteOf(lord, place);
  const { agenda } = worldOf(lord);
  const { dot } = place;
  const [done, whole] = [progressOf(place), wholeOf(lord, place)];
  const speed = speedAt(lord, place);
  agenda.cancel(site.end);
  site.base = { at: agenda.now, done };
  dot.sp = speed;
  if (speed > 0) site.end = agenda.after((whole - done) / speed, () => finish(lord, place));
  if (speed < 0) site.end = agenda.after(done / -speed, () => fall(lord, place));
  tellSite(lord, place);
}

/** How much of it comes or goes in a second. */
function speedAt(lord: Lord, place: Place): number {
  const whole = wholeOf(lord, place);
  return (whole / work) * handsAt(lord, place, progressOf(place) < whole);
}

/** The event of the builders has begun or ended: it counts for what is under way, too. */
export function keepPace(lord: Lord): void {
  for (const place of buildingsOf(lord))
    if (place.dot.cpl !== 1 && (place.dot.sp ?? 0) > 0 && place.dot.sp !== speedAt(lord, place)) goOn(lord, place);
}

/** How many armies build there; less than 0 while foes tear it down. What they leave of it is mended by itself. */
function handsAt(lord: Lord, place: Place, isDamaged: boolean): number {
  const present = [...siteOf(lord, place).crews].filter(hasArrived);
  const foes = present.filter((crew) => !isAlly(place, crew)).length;
  if (foes > 0) return -foes;
  if (place.dot.cpl === 1) return isDamaged ? 1 : 0;
  return present.length * (isRunning(lord, leagueBuildAct) ? 1 + buildersBoost : 1);
}

/** All of it stands. */
export function complete(lord: Lord, place: Place): void {
  siteOf(lord, place).base = { at: worldOf(lord).agenda.now, done: wholeOf(lord, place) };
  assign(place.dot, { sp: 0, cpl: 1 });
}

function finish(lord: Lord, place: Place): void {
  const site = siteOf(lord, place);
  const isNew = place.dot.cpl !== 1;
  complete(lord, place);
  if (isNew) {
    site.finishedAt = site.base.at;
    const league = leagueOf(lord);
    if (league && league.id === place.dot.lid) {
      newsForAlliance(league, News.built, nameOf(lord, place));
      league.write(LogLine.built, nameOf(lord, place));
    }
    for (const crew of [...site.crews]) crew.leave();
    if (place.dot.t === ViewDotType.fort) claimLand(lord, place);
    for (const other of othersWith(lord, place)) raise(other, place.dot, place.dot, site.finishedAt, place.leavesAt);
  }
  tellSite(lord, place);
}

/** The other players of the alliance that owns a building of the lord's world. */
function othersWith(lord: Lord, { dot }: Place): Lord[] {
  const league = leagueOf(lord);
  return league?.id === dot.lid ? (league?.lords() ?? []).filter((other) => other !== lord) : [];
}

type Kind = Pick<Place['dot'], 't' | 'tid'>;

/** A building that his alliance has stands in the lord's world, too: as near as can be to a tile. */
export function raise(lord: Lord, { t, tid = 0 }: Kind, near: Point, finishedAt = 0, leavesAt?: number): void {
  if (buildingsOf(lord).some((place) => isSame(place, t, tid))) return;
  const row = lord.tables.row(tableOf[t] ?? '', tid);
  const { land, alliance } = worldOf(lord);
  const size = Number(row?.grid);
  const start = land.freeNear(near, size);
  const built = { cpl: 1, pg: Number(row?.buildvalue), sp: 0 };
  const dot = { t, tid, ...start, lbid: dotKeyOf(start.x, start.y), ...built, ...ofAlliance(alliance) };
  const place: Place = addPlace(lord, { dot, size, ...(leavesAt && { leavesAt, left: () => pullDown(lord, place) }) });
  siteOf(lord, place).finishedAt = finishedAt;
  if (t === ViewDotType.fort) claimLand(lord, place);
  tellSite(lord, place);
}

/** The tiles round a fort on which the other buildings may stand: those that were counted where it was placed. */
function claimLand(lord: Lord, { dot: { x, y, tid = 0, lid: leagueId = 0, lbid: buildId = 0 } }: Place): void {
  const cover = lord.tables.number('league_fort', tid, 'cover');
  const { territory: tiles, terrain } = worldOf(lord).land;
  for (let row = x - cover + 1; row <= x + cover; row++)
    for (let col = y - cover + 1; col <= y + cover; col++) {
      const tile = { x: row, y: col };
      const key = dotKeyOf(row, col);
      if (!tiles.has(key) && terrain.isLand(tile)) tiles.set(key, { ...tile, leagueId, buildId });
    }
  tellTerritory(lord);
}

/** Foes have torn it down. If an army of the lord was there he reads so, and has merit as for a neighbour of his level. */
function fall(lord: Lord, place: Place): void {
  if ([...siteOf(lord, place).crews].some((crew) => crew.own && hasArrived(crew) && !isAlly(place, crew))) {
    const { lv } = lord.record;
    const { ln = '' } = dotOf(lord, place);
    const merit = meritFor({ lost: heroesAt(lv) * heroFigures(lv).troops });
    lord.gain([[Resources.merit, merit]]);
    post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 59, fi: [nameOf(lord, place), ln, formatCount(merit)] }] });
  }
  pullDown(lord, place);
}

/** The building leaves the map, with the land that it held. All go home. */
export function pullDown(lord: Lord, place: Place): void {
  for (const crew of [...siteOf(lord, place).crews]) crew.leave();
  worldOf(lord).agenda.cancel(siteOf(lord, place).end);
  const { territory: tiles } = worldOf(lord).land;
  if (place.dot.t === ViewDotType.fort) {
    for (const [key, { buildId }] of tiles) if (buildId === place.dot.lbid) tiles.delete(key);
    tellTerritory(lord);
  }
  removePlace(lord, place);
  if (place.dot.lid === leagueOf(lord)?.id)
    lord.push('LEAGUE_INFO_UPDATE_PUSH', { vo: { builds: buildingsOf(lord).map(recordOf) } });
  for (const [other, same] of inAllWorlds(lord, place)) if (other !== lord) pullDown(other, same);
}

/** A building of the lord's alliance, and the same one in the worlds of its other players. */
export const inAllWorlds = (lord: Lord, place: Place): [Lord, Place][] => [
  [lord, place],
  ...othersWith(lord, place).flatMap((other): [Lord, Place][] => {
    const same = buildingsOf(other).find((each) => isSame(each, place.dot.t, place.dot.tid));
    return same ? [[other, same]] : [];
  }),
];

// ---- those who come ----

/** Lets somebody join who has just arrived, or is there already. */
export function join(lord: Lord, place: Place, crew: Omit<Crew, 'leave'>, home = () => {}): Crew {
  const { crews } = siteOf(lord, place);
  const joined: Crew = extend(crew, {
    leave() {
      if (!crews.delete(joined)) return;
      home();
      goOn(lord, place);
    },
  });
  crews.add(joined);
  goOn(lord, place);
  return joined;
}

/** The lord's army stays at the building until it is called home, or the work is done. At that of a foe it tears it down. */
export function stayAtSite(
  army: FieldArmy,
  state: TaskState = TaskState.garrison,
  more: { gathered?: () => number; told?: () => Partial<TaskRecord>; left?: () => void } = {},
): void {
  const { lord, target } = army;
  const { gathered, told = () => ({ pg: progressOf(target), spd: target.dot.sp ?? 0 }), left = () => {} } = more;
  let isLeaving = false;
  const stay = {
    state,
    told,
    leave() {
      isLeaving = true;
      left();
      crew.leave();
    },
  };
  const entry = {
    id: army.id,
    troops: army,
    marchers: army.march.marchers,
    own: army,
    ...(gathered && { gathered }),
  };
  army.stayAs(stay);
  const crew = join(lord, target, entry, () => !isLeaving && army.goHome());
  relieve(lord, target, crew);
}

/**
 * A made-up member of the alliance, who is not there yet; an hour later it is another one's turn. Who has gathered there does not
 * come back within an hour.
 */
function memberFor(lord: Lord, place: Place): Omit<Crew, 'leave'> | undefined {
  const { crews, left } = siteOf(lord, place);
  const { now } = worldOf(lord).agenda;
  const present = new Set([...crews].map(({ id }) => id));
  const isFree = (id: number) => !present.has(id) && now - (left.get(id) ?? 0) >= 3600;
  const members = (leagueOf(lord)?.around() ?? []).filter(({ id }) => isFree(id));
  const turn = place.dot.x + present.size * 7 + Math.floor(now / 3600);
  const person = members[turn % Math.max(1, members.length)]?.person();
  if (!person) return undefined;
  noteDeed(person);
  const { id, army, marchers } = sentBy(lord, person, place.dot.lid);
  return { id, troops: { army }, marchers };
}

/** A member sends an army there. */
export function summon(lord: Lord, place: Place, seconds = way): void {
  const crew = memberFor(lord, place);
  if (!crew || !worldOf(lord).land.places.has(place)) return;
  const { x, y } = place.dot;
  const start = worldOf(lord).land.freeNear({ x: x + 5, y: y - 6 }, 1);
  const march = new March(
    lord,
    { t: ViewDotType.playerCity, ...start },
    place.dot,
    crew.marchers,
    () => crew.troops.army,
  );
  approach(lord, place, { crew, march, seconds, goHome: () => void march.walk(TaskState.back, seconds, () => {}) });
}

/** A member has been at the mine for a while, and gathers there for `seconds` more. */
export function settleIn(lord: Lord, place: Place, gathered: () => number, seconds: number): void {
  const member = memberFor(lord, place);
  if (!member) return;
  const crew = join(lord, place, { ...member, gathered });
  const { agenda } = worldOf(lord);
  agenda.after(seconds, () => {
    siteOf(lord, place).left.set(crew.id, agenda.now);
    crew.leave();
  });
}

interface Approach {
  readonly crew: Omit<Crew, 'leave'>;
  readonly march: March;
  readonly seconds: number;
  goHome(): void;
  arrived?(crew: Crew): void;
}

function approach(lord: Lord, place: Place, { crew, march, seconds, goHome, arrived }: Approach): void {
  const joined = join(lord, place, assign(crew, { march }), goHome);
  march.walk(TaskState.go, seconds, () => {
    delete joined.march;
    march.end();
    goOn(lord, place);
    relieve(lord, place, joined);
    arrived?.(joined);
  });
}

/**
 * A foe strikes at a fort, if an army of the lord is its `guard`, then for that one's sake. Those who are there meet him one after
 * the other, the lord's armies first; if nobody drives him off, he besieges it. False if he stays at home.
 */
export function beset(lord: Lord, place: Place, guard?: FieldArmy): boolean {
  const foe = guard ? challenge(guard) : sendFoe(lord, place.dot, 2 * way + siege);
  if (!foe) return false;
  const { march } = foe;
  const crew = { id: foe.lord.id, troops: foe, marchers: march.marchers, city: foe.place.dot };
  const arrived = (attacker: Crew) => {
    foe.army = passTowers(lord, march, foe.army).left;
    const guards = alliesAt(lord, place).filter(hasArrived);
    // Whoever came for none of the lord's armies, or for one that has left, is no match for those that are there.
    const armies = guards.flatMap(({ own = [] }) => own);
    if (armies.length > 0 && !armies.some((army) => army === guard)) return attacker.leave();
    const rank = ({ own }: Crew) => (own ? Number(own !== guard) : 2);
    for (const each of sortedBy(guards, rank)) if (meet(lord, each, attacker)) return;
    worldOf(lord).agenda.after(siege, () => attacker.leave());
  };
  approach(lord, place, { crew, march, seconds: way, goHome: () => foe.goHome(), arrived });
  return true;
}

/** Who comes to a fort that is besieged meets the foes there; they don't wait for the lord's army. */
function relieve(lord: Lord, place: Place, guard: Crew): void {
  if (!isAlly(place, guard)) return;
  const foes = [...siteOf(lord, place).crews].filter((crew) => hasArrived(crew) && !isAlly(place, crew));
  for (const foe of foes)
    if (guard.own) foe.leave();
    else if (!meet(lord, guard, foe)) return;
}

/** A guard and a foe fight. Whoever is beaten leaves. Tells whether the guard has won. */
function meet(lord: Lord, guard: Crew, foe: Crew): boolean {
  const { own, troops } = guard;
  const { army } = foe.troops;
  const battle = own ? standGuard(own, army, foe.city ?? own.target.dot) : fight(lord.realm, army, troops.army);
  if (!own) troops.army = after(troops.army, battle.defender);
  foe.troops.army = after(army, battle.attacker);
  if (!battle.won) foe.leave();
  else if (!own) guard.leave();
  return !battle.won;
}

// ---- what is told of them ----

export const crewRecord = ({ id, troops, marchers, march, gathered }: Crew): TroopsRecord => {
  const { units } = troops.army;
  return {
    aid: marchers.i,
    name: marchers.n ?? '',
    lv: marchers.lv ?? 1,
    vipLv: marchers.vipLv ?? 0,
    ic: marchers.ic ?? 1,
    wid: marchers.wid ?? 1,
    sc: marchers.sc ?? 0,
    u: id,
    lid: marchers.lid ?? 0,
    htrps: units.map(({ hid, trp }) => ({ k: hid, v: trp })),
    his: units.map(({ pos, hid, trp, star = 0, lvl = 1, qua = 1 }) => ({
      pos,
      hid,
      star,
      qt: qua,
      lv: lvl,
      lt: trp,
    })),
    ...(gathered && { cs: gathered() }),
    ...(march && { cd: march.times.cd }),
  };
};
