import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { weekOf } from '../../core/days.ts';
import { chanceFrom, oneOf } from '../../core/drops.ts';
import type { Realm } from '../../core/Realm.ts';
import type { Tables } from '../../core/Tables.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import type { Person } from '../chat/people.ts';
import { citizensOf, comradesOf, laterWanderers, perRealm } from '../chat/people.ts';
import { alliances, alliancesOf } from '../world/land/Settler.ts';
import { donationsBetween, giftAt } from './donors.ts';
import { League, type Member } from './League.ts';

/** The alliances of a server: fifty that it has made up, and those that players found. */

const count = 50;
const firstWords = ['Jade', 'Silent', 'Golden', 'Northern', 'Crimson', 'Thunder', 'Autumn'];
const lastWords = ['River', 'Banner', 'Spears', 'Gate', 'Hawks', 'Orchard'];
const declarations = [
  'We build by day and march by night. Bring a spear and a friend.',
  'No raids on farms, no broken promises.',
  'Quiet lords welcome. We help each other every evening.',
  'We want the capital, and we take it together.',
  '',
];
const notices = [
  'Help each other before you log off. Donate to our studies.',
  'Whoever is attacked calls for help, by day and by night.',
];

const names = [
  ...alliances.map(({ name }) => name),
  ...firstWords.flatMap((first) => lastWords.map((last) => `${first} ${last}`)),
].slice(0, count);

/** Whether the server has made it up, and no player has founded it. */
export const isMadeUp = ({ id }: League): boolean => id <= count;

/** Lower ids belong to alliances that are made up, here and on other servers. */
const foundedOf = perRealm(() => ({ lastId: 1000 }));
/** For one that a player founds. Invitations, wars and maps may still name the one before it, also if that is no more. */
export const newLeagueId = (realm: Realm): number => ++foundedOf(realm).lastId;

/** Parts of emblems that are open to everybody. */
const emblemsOf = (tables: Tables, kind: 1 | 2) =>
  tables
    .rows('league_flag')
    .filter(({ type, unlock }) => type === kind && unlock === -1)
    .map(({ id }) => id);

const jobAt = (place: number): LeagueJobId =>
  place === 0
    ? LeagueJobId.level4
    : place < 3
      ? LeagueJobId.level3
      : place < 8
        ? LeagueJobId.level2
        : LeagueJobId.level1;

/** A made-up member has been there for nine weeks, and has donated all the time. */
function madeUpMember({ tables }: Realm, person: Person, job: LeagueJobId, now: number, goneSince?: number): Member {
  const joinedAt = now - 9 * 7 * 86_400;
  const { contribution } = giftAt(tables, person.level);
  const week = weekOf(now);
  const gifts = donationsBetween(tables, person, joinedAt, goneSince ?? now);
  const ofWeek = gifts.filter((at) => weekOf(at) === week);
  const donated = { week, thatWeek: contribution * ofWeek.length, ever: contribution * gifts.length };
  const gift = { contribution: Math.round(donated.ever / 3), donated, activity: { week, thatWeek: 0 } };
  return { id: person.id, person: () => person, job, joinedAt, goneSince, ...gift };
}

function makeUp(realm: Realm, at: number): League {
  const id = at + 1;
  const chance = chanceFrom(5000 + id);
  const league = new League(alliancesOf(realm)[at] ?? { id, name: names[at] });
  const [flags, totems] = [emblemsOf(realm.tables, 1), emblemsOf(realm.tables, 2)];
  // The strongest is a large one; every fifth is full, every third reads applications.
  const room = at === 0 ? 100 : 50;
  const size = id % 5 === 4 ? room : Math.round(room * (at === 0 ? 0.96 : 0.25 + 0.65 * chance()));
  const citizens = citizensOf(realm).filter(({ alliance }) => alliance?.id === id);
  const members = [...citizens, ...comradesOf(realm)(id).slice(0, size - citizens.length)];
  members.sort((a, b) => b.power - a.power);
  const isStrict = id % 3 === 0;
  const flag = flags[(at * 11) % flags.length];
  // On white and on gold only a dark totem can be seen, on all others the light one before it.
  const isPale = /-(?:white|gold)$/.test(realm.tables.text('league_flag', flag, 'icon'));
  const totem = totems[((at * 14) % totems.length) + (isPale ? 1 : 0)];
  const activityLevel = Math.max(1, 5 - Math.floor(at / 10));
  const pointsFor = (level: number) => realm.tables.number('league_active', level, 'needscore');
  const reached = pointsFor(activityLevel - 1);
  assign(league, {
    room,
    flag,
    totem,
    activityLevel,
    declaration: declarations[at % declarations.length],
    notice: notices[at % notices.length],
    mode: isStrict ? 1 : 2,
    minLevel: isStrict ? 10 + 5 * (at % 9) : 0,
    minPower: isStrict ? 19_000 * (at % 7) : 0,
    stage: Math.max(1, 4 - Math.floor(at / 12)),
    activity: Math.round(reached + 1 + 0.9 * (pointsFor(activityLevel) - reached) * chance()),
  });
  const now = Math.floor(clock.date() / 1000);
  for (const [place, person] of members.entries()) {
    assign(person, { alliance: league.alliance });
    // Some leaders have been away for so long that another can take their place.
    const goneSince = place === 0 && id % 4 === 0 ? now - 9 * 86_400 : undefined;
    league.members.set(person.id, madeUpMember(realm, person, jobAt(place), now, goneSince));
  }
  return league;
}

/** Lords who have come to the server without an alliance, a hundred at a time. */
export const arrivalsOf = perRealm((realm) => [comradesOf(realm)(0)]);

export const leaguesOf = perRealm((realm) => {
  const leagues = Array.from({ length: count }, (_, at) => makeUp(realm, at));
  return new Map(leagues.map((league) => [league.id, league]));
});

/** A person's place in an alliance, if he belongs to one: neighbours on the map only bear its name. */
export const memberOf = (realm: Realm, { id, alliance }: Person): Member | undefined =>
  alliance && leaguesOf(realm).get(alliance.id)?.members.get(id);

/** The alliances' ranks by their power, as in the Hall of Honour. */
export function ranksOf(realm: Realm): Map<League, number> {
  const powers = [...leaguesOf(realm).values()].map((league) => [league, league.power] as const);
  const sorted = powers.sort((a, b) => b[1] - a[1]);
  return new Map(sorted.map(([league], at) => [league, at + 1]));
}

/** Whether alliances are open to him. */
export const isGrown = (realm: Realm) => {
  const needed = levelToOpen(realm, SystemId.alliance);
  return ({ level }: Person): boolean => level >= needed;
};

/** Lords without an alliance, of those whom the server has made up. For each who joins one, another comes who is as strong. */
export function wanderersOf(realm: Realm): Person[] {
  const arrivals = arrivalsOf(realm);
  const [first] = arrivals;
  const freeAt = (place: number) => arrivals.map((lords) => lords[place]).find(({ alliance }) => !alliance);
  if (!first.every((_, place) => freeAt(place))) arrivals.push(comradesOf(realm)(laterWanderers + arrivals.length - 1));
  return first.flatMap((_, place) => freeAt(place) ?? []).filter(isGrown(realm));
}

const visitors = perRealm(() => chanceFrom(13));

export const anyWanderer = (realm: Realm, isWanted: (person: Person) => boolean = () => true): Person | undefined =>
  oneOf(wanderersOf(realm).filter(isWanted), visitors(realm));
