import { contendersOf, signOf } from '../../../account/servers.ts';
import type { Realm } from '../../../core/Realm.ts';
import { comradesOf, type Person } from '../../chat/people.ts';
import type { League } from '../League.ts';
import { leaguesOf } from '../leagues.ts';

/** An alliance that takes part in a war. */
export interface Team {
  readonly id: number;
  readonly name: string;
  readonly server: string;
  /** The alliance is of the lords' own server. */
  readonly isLocal: boolean;
  readonly flag: number;
  readonly totem: number;
  readonly power: number;
  /** Made-up members who sign up, the strongest first; and how many members there are. */
  readonly volunteers: readonly Person[];
  readonly size: number;
}

export const serversOf = ({ server }: Realm): string[] => contendersOf(server).map(signOf);

/** Made-up alliances of other servers count from here on, and each has lords of its own. */
const strangers = 100;

const firstWords = ['Iron', 'Scarlet', 'White', 'Eastern', 'Frozen', 'Burning', 'Hidden', 'Crane'];
const lastWords = ['Lotus', 'Drums', 'Sails', 'Foxes', 'Peak'];

/** Of fifty members some twelve want to fight, strong ones and weak ones. */
function willing(id: number, persons: readonly Person[]): Person[] {
  const count = Math.min(persons.length, 8 + (id % 7));
  const sorted = persons.toSorted((a, b) => b.power - a.power);
  return Array.from({ length: count }, (_, at) => sorted[Math.floor((at * sorted.length) / count)]);
}

export function teamOf({ sign }: Realm, league: League): Team {
  const persons = [...league.members.values()].map(({ person }) => person());
  return {
    id: league.id,
    // The alliance may take a new name before the next war.
    get name() {
      return league.alliance.name;
    },
    server: sign,
    isLocal: true,
    flag: league.flag,
    totem: league.totem,
    power: persons.reduce((sum, { power }) => sum + power, 0),
    volunteers: willing(
      league.id,
      persons.filter(({ lord }) => !lord),
    ),
    size: persons.length,
  };
}

/** The strongest alliances of this server. */
export const strongest = (realm: Realm, count: number): Team[] =>
  [...leaguesOf(realm).values()]
    .map((league) => teamOf(realm, league))
    .sort((a, b) => b.power - a.power)
    .slice(0, count);

/** Alliances of the other servers, `count` of each. They are as strong as those of this one, and bear their emblems. */
export function foreigners(realm: Realm, count: number): Team[] {
  const known = [...leaguesOf(realm).values()];
  const comrades = comradesOf(realm);
  const [, ...otherServers] = serversOf(realm);
  return Array.from({ length: otherServers.length * count }, (_, at) => {
    const id = strangers + at;
    const { flag, totem } = known[(7 * at + 3) % known.length];
    const like = comrades(at + 1);
    const persons = comrades(id)
      .slice(0, 30 + (id % 20))
      .map((person, place) => ({ ...person, level: like[place].level, power: like[place].power }));
    return {
      id,
      flag,
      totem,
      server: otherServers[at % otherServers.length],
      isLocal: false,
      size: persons.length,
      name: `${firstWords[at % firstWords.length]} ${lastWords[at % lastWords.length]}`,
      power: persons.reduce((sum, { power }) => sum + power, 0),
      volunteers: willing(id, persons),
    };
  });
}
