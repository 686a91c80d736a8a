import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import type { BattleRecord } from '#modules/league/hegemony/messages.ts';
import type { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { chanceFrom } from '../../../core/drops.ts';
import type { Realm } from '../../../core/Realm.ts';
import type { Person } from '../../chat/people.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { madeUpArmy } from '../../fight/battle/lineUps.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../../mail/fights.ts';
import { lineUpOf } from '../../pvp/arena/holders.ts';
import { after, powerOfOwn } from '../../world/armies/troops.ts';
import type { Team } from './teams.ts';

/** An army that a player has signed up. */
export interface Entry {
  readonly person: Person;
  readonly team: Team;
  /** 1 or 2. */
  readonly mark: number;
  readonly army: Army;
}

interface Fighter extends Pick<Entry, 'person' | 'team'> {
  /** What he has left of it in this match, and with what he begins each. */
  army: Army;
  readonly whole: Army;
  /** Victories in a row. */
  streak: number;
}

/** A battle, and what follows from it. */
export interface Bout {
  readonly attacker: Fighter;
  readonly defender: Fighter;
  readonly winner: Fighter;
  readonly record: BattleRecord;
}

/** How many alliances fight it out among themselves, and how many armies each of them has. */
const [finalists, armies] = [8, 3];
/** Level of the armies' heroes, as a share of their lord's. */
const lag = 0.72;

/** The alliances of players, and others from all over the field: those that are about as strong take turns from war to war. */
function chosen(teams: readonly Team[], entries: readonly Entry[], war: number): Team[] {
  const ofPlayers = teams.filter((team) => entries.some((entry) => entry.team === team));
  const others = teams.filter((team) => !ofPlayers.includes(team) && team.volunteers.length > 0);
  const free = Math.max(0, finalists - ofPlayers.length);
  const spread = Array.from({ length: free }, (_, at) => {
    const [from, to] = [at, at + 1].map((part) => Math.floor((part * others.length) / free));
    return others[from + (war % (to - from))];
  });
  // The weakest come first: players meet them first.
  return [...ofPlayers, ...spread.reverse()].slice(0, finalists);
}

/** The armies of an alliance, the weakest first: those of players, the best volunteer, and others as long as some are missing. */
function squadOf(realm: Realm, team: Team, entries: readonly Entry[]): Fighter[] {
  const players = sortedBy(
    entries.filter((entry) => entry.team === team),
    ({ person: { lord }, army }) => (lord ? powerOfOwn(lord, army) : 0),
  );
  // A small alliance has fewer than three.
  const { volunteers } = team;
  const middle = volunteers[Math.floor(volunteers.length / 2)];
  const different = new Set(volunteers.length > 0 ? [volunteers[0], middle, volunteers[volunteers.length - 1]] : []);
  const chosen = [...different].slice(0, Math.max(1, armies - players.length));
  const others = chosen.reverse().map((person) => {
    const { id, name, head, level } = person;
    const lineUp = lineUpOf(realm, id);
    return { person, army: madeUpArmy(realm.tables, lineUp, Math.ceil(level * lag), { id, name, head, level }) };
  });
  return [...players, ...others].map(({ person, army }) => ({ person, team, army, whole: army, streak: 0 }));
}

/** A battle as the client lists it; `rps` is its report. */
function recordOf(
  realm: Realm,
  kind: RpTargetType,
  id: number,
  { attacker, defender }: Pick<Bout, 'attacker' | 'defender'>,
  outcome: Outcome,
): BattleRecord {
  return {
    w: Number(outcome.won),
    ql: 0,
    al: attacker.team.name,
    asn: attacker.team.server,
    ai: attacker.person.head,
    aw: attacker.person.frame,
    dl: defender.team.name,
    dsn: defender.team.server,
    di: defender.person.head,
    dw: defender.person.frame,
    an: attacker.streak,
    at: outcome.attacker.troops,
    atr: outcome.attacker.left,
    dn: defender.streak,
    dt: outcome.defender.troops,
    dtr: outcome.defender.left,
    rps: {
      id,
      ty: kind,
      tid: templateOf(kind, outcome.won ? 'won' : 'lost'),
      st: clock.date(),
      fill: [attacker.person.name, defender.person.name],
      tn: defender.person.name,
      sn: attacker.person.name,
      isuc: Number(outcome.won),
      f: [fightRecord({ realm }, outcome, sideOf(attacker), sideOf(defender))],
    },
  };
}

/**
 * Fights a whole war at once: alliances meet in pairs, whoever wins stays with what he has left, and the alliance without
 * another army is out. The same entries and the same seed give the same war; from one war to the next the seed grows by 1.
 */
export function fightOut(
  realm: Realm,
  kind: RpTargetType,
  teams: readonly Team[],
  entries: readonly Entry[],
  seed: number,
): Bout[] {
  const bouts: Bout[] = [];
  const chance = chanceFrom(seed);

  const battle = (attacker: Fighter, defender: Fighter): boolean => {
    const outcome = fight(realm, attacker.army, defender.army, { seed: Math.floor(chance() * 2 ** 31) });
    const [winner, loser] = outcome.won ? [attacker, defender] : [defender, attacker];
    winner.streak += 1;
    loser.streak = 0;
    const record = recordOf(realm, kind, bouts.length + 1, { attacker, defender }, outcome);
    bouts.push({ attacker, defender, winner, record });
    winner.army = after(winner.army, outcome.won ? outcome.attacker : outcome.defender);
    return outcome.won;
  };

  /** Players go first, and of them those who haven't fought yet: beside a strong one the others have their battles, too. */
  const inTurn = (squad: readonly Fighter[]): Fighter[] => {
    const hasFought = (fighter: Fighter) => bouts.some((bout) => [bout.attacker, bout.defender].includes(fighter));
    return sortedBy(squad, (fighter) => (fighter.person.lord ? Number(hasFought(fighter)) : 2));
  };

  /** Gives the winners, who are whole again for the next match. */
  const match = (first: Fighter[], second: Fighter[]): Fighter[] => {
    const queues = [inTurn(first), inTurn(second)];
    while (queues.every((queue) => queue.length > 0)) queues[battle(queues[0][0], queues[1][0]) ? 1 : 0].shift();
    const isFirst = queues[0].length > 0;
    assign(bouts.at(-1)?.record ?? {}, { ql: isFirst ? 1 : 2 });
    return (isFirst ? first : second).map((fighter) => assign(fighter, { army: fighter.whole }));
  };

  let squads = chosen(teams, entries, seed).map((team) => squadOf(realm, team, entries));
  while (squads.length > 1) {
    const pairs = Array.from({ length: Math.ceil(squads.length / 2) }, (_, at) => squads.slice(2 * at, 2 * at + 2));
    squads = pairs.map(([first, second]) => (second ? match(first, second) : first));
  }
  const last = bouts.at(-1);
  if (last) last.record.fln = last.winner.team.name;
  return bouts;
}

const sideOf = ({ person, army }: Fighter) => (person.lord ? sideOfLord(person.lord) : sideOfArmy(army));
