import type { RankVo } from '#modules/chat/rank/messages.ts';
import { LeagueHState } from '#modules/league/hegemony/LeagueHConst.ts';
import type { Realm } from '../../../core/Realm.ts';
import type { Person } from '../../chat/people.ts';
import type { League } from '../League.ts';
import { type Bout, type Entry, fightOut } from './contest.ts';
import { type Team, teamOf } from './teams.ts';
import type { WarRules } from './WarRules.ts';

interface Standing<Of> {
  readonly of: Of;
  readonly team: Team;
  wins: number;
}

/** One war from its sign-up to its end. What nobody asks for is never worked out. */
export class Round {
  /** The armies of players, each army of a lord by itself. */
  readonly entries: Entry[] = [];
  /** Who has claimed the reward for his place, and who that for taking part. */
  readonly claimed = { place: new Set<number>(), part: new Set<number>() };
  /** Seconds since 1970: when the first battle could begin, and when the war ended; 0 before. */
  battlesFrom = 0;
  endedAt = 0;
  /** The alliances' places stand among their honours. */
  isHonoured = false;
  #teams: Team[] | undefined;
  #bouts: readonly Bout[] | undefined;

  constructor(
    readonly realm: Realm,
    readonly rules: WarRules,
    readonly number: number,
  ) {}

  get teams(): readonly Team[] {
    this.#teams ??= this.rules.gather(this.realm);
    return this.#teams;
  }

  /** An alliance that was too weak to be asked takes part when a player signs up for it. */
  teamFor(league: League): Team {
    const known = this.teams.find(({ id, isLocal }) => id === league.id && isLocal);
    if (known) return known;
    const team = teamOf(this.realm, league);
    this.#teams = [...this.teams, team];
    return team;
  }

  /** Takes an army back. An alliance for which nobody is left to fight has not signed up. */
  withdraw(entry: Entry): void {
    const { entries } = this;
    const { team } = entry;
    entries.splice(entries.indexOf(entry), 1);
    if (team.volunteers.length === 0 && !entries.some((other) => other.team === team))
      this.#teams = this.teams.filter((other) => other !== team);
  }

  /** All battles in their order. */
  get bouts(): readonly Bout[] {
    if (!this.#bouts) {
      const { kind } = this.rules;
      this.#bouts = fightOut(this.realm, kind, this.teams, this.entries, 1000 * kind + this.number);
      const places = this.alliances(this.#bouts.length);
      for (const { record, attacker, defender } of this.#bouts) {
        const beaten = record.ql === 1 ? defender : attacker;
        if (record.ql) record.rk = places.findIndex(({ of }) => of === beaten.team) + 1;
      }
    }
    return this.#bouts;
  }

  /** Seconds between two battles. */
  get battlePause(): number {
    return this.rules.lengths[LeagueHState.BattleIn] / (this.bouts.length + 1);
  }

  hasPlayer = (lord: number): boolean => this.entries.some(({ person }) => person.id === lord);

  // ---- who stands where, after so many battles ----

  lords(after: number): Standing<Person>[] {
    const standings = new Map<number, Standing<Person>>();
    const enter = (person: Person, team: Team) => standings.set(person.id, { of: person, team, wins: 0 });
    for (const team of this.teams) for (const person of team.volunteers) enter(person, team);
    for (const { person, team } of this.entries) enter(person, team);
    for (const { winner } of this.bouts.slice(0, after)) {
      const standing = standings.get(winner.person.id);
      if (standing) standing.wins += 1;
    }
    return [...standings.values()].sort((a, b) => b.wins - a.wins || b.of.power - a.of.power);
  }

  /** Who has won the last match is the first: an alliance that loses it to many armies may have beaten more of them. */
  alliances(after: number): Standing<Team>[] {
    const wins = (team: Team) => this.bouts.slice(0, after).filter(({ winner }) => winner.team === team).length;
    const best = after === this.bouts.length ? this.bouts.at(-1)?.winner.team : undefined;
    return this.teams
      .map((team) => ({ of: team, team, wins: wins(team) }))
      .sort((a, b) => Number(b.of === best) - Number(a.of === best) || b.wins - a.wins || b.of.power - a.of.power);
  }
}

/** A row of the rankings. Only lords and alliances of this server have cards, and so ids. */
export const lordRow = ({ of, team, wins }: Standing<Person>, at: number): RankVo => ({
  r: at + 1,
  n: of.name,
  l: of.level,
  icon: of.head,
  vipLv: of.vip,
  p: of.power,
  srv: team.server,
  tn: team.name,
  w: wins,
  ...(team.isLocal && { i: of.id }),
});
export const allianceRow = ({ of, wins }: Standing<Team>, at: number): RankVo => ({
  r: at + 1,
  tn: of.name,
  srv: of.server,
  fg: of.flag,
  tt: of.totem,
  tp: of.power,
  w: wins,
  ...(of.isLocal && { i: of.id }),
});
