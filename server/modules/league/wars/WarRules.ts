import type { LeagueHWar } from '#modules/league/hegemony/LeagueHConst.ts';
import type { BattleNews, WarState } from '#modules/league/hegemony/messages.ts';
import type { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { GoalName } from '#resource/tables/src/ids/goals.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Realm } from '../../../core/Realm.ts';
import type { Claims } from '../../mail/unclaimed.ts';
import type { Entry } from './contest.ts';
import type { Team } from './teams.ts';

/** What the war within a server and the one across servers do not have in common. */
export interface WarRules {
  readonly kind: RpTargetType;
  /** The game's table of the war's days and rewards, and the letter that brings those of the alliance. */
  readonly table: 'legwar_init' | 'crossleg_init';
  readonly letter: number;
  /** What it counts as to have fought for the winner. */
  readonly deed?: GoalName;
  /** An alliance has won it. Called once somebody wants to know who has, and maybe again. */
  won?(realm: Realm, team: Team): void;
  /** Its name, and what can be claimed after the battles. */
  readonly name: string;
  readonly claims: Claims;
  /** Seconds of each phase, from `Close` on. */
  readonly lengths: readonly [number, number, number, number, number, number];
  /** Battles count from the newest, 0; else from the oldest. */
  readonly countsFromNewest: boolean;
  gather(realm: Realm): Team[];
  seatOf(lord: Lord): Seat;
  /** What the lord alone is told: his armies. */
  own(lord: Lord, entries: readonly Entry[]): WarState;
  tell(lord: Lord, state: WarState): void;
  tellMatch(lord: Lord, state: WarState): void;
  tellBattle(lord: Lord, news: BattleNews): void;
}

/** A lord who looks at the war's screen, and the list of battles that he sees. */
export interface Seat {
  isWatching: boolean;
  list: LeagueHWar | 0;
  /** For when the next look at the clock is planned. */
  alarmAt: number;
}
export const newSeat = (): Seat => ({ isWatching: false, list: 0, alarmAt: 0 });
