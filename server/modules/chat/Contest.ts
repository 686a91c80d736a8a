import { clock } from '#engine/clock.ts';
import type { RankIds } from '#framework/ids/RankIds.ts';
import { attempt } from '#framework/kit/attempt.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { startOfDay, weekOf } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import type { Realm } from '../../core/Realm.ts';
import { surroundings } from '../world/surroundings.ts';
import { hasCome, rankingOf, rankTerms, type Term } from './rank.ts';

interface Rules {
  readonly ranks: readonly RankIds[];
  /** The term in which a second lies, or else the next one. */
  readonly termAt: (second: number, realm: Realm) => Term;
  /**
   * A term is over. Called for each player, also for those who are away, with his place in each ranking (0
   * for none): posts what he has not claimed since the last one, keeps the place, and sets his score to 0.
   */
  readonly ended: (lord: Lord, ...places: number[]) => void;
}

const contests: Contest[] = [];
const now = () => Math.floor(clock.date() / 1000);

/**
 * A contest of the whole realm: its rankings begin at nothing, and end for all lords at once with one of them for each place.
 *
 *     const race = new Contest({
 *       ranks: [RankIds.Maze],
 *       termAt: weekAt,
 *       ended: (lord, place) => assign(lord.of(maze), { passed: 0, lastPlace: place }),
 *     });
 */
export class Contest {
  readonly #rules: Rules;
  readonly #stateOf = once((realm: Realm) => ({
    term: this.#rules.termAt(now(), realm),
    last: new Map<RankIds | undefined, readonly RankVo[]>(),
    isClosing: false,
  }));

  constructor(rules: Rules) {
    this.#rules = rules;
    contests.push(this);
    const [variesBy] = rules.ranks;
    for (const type of rules.ranks)
      rankTerms[type] = ({ realm }) => ({ ...this.termOf(realm), before: this.lastOf(realm, type), variesBy });
  }

  termOf(realm: Realm): Term {
    return this.#stateOf(realm).term;
  }

  /** A ranking as it ended last. */
  lastOf(realm: Realm, type = this.#rules.ranks[0]): readonly RankVo[] {
    return this.#stateOf(realm).last.get(type) ?? [];
  }

  settle(realm: Realm): void {
    if (now() >= this.termOf(realm).end) this.#close(realm, this.#rules.termAt(now(), realm));
  }

  /** A term that is to come begins now, or one that is on lasts longer. */
  lastUntil(realm: Realm, end: number): void {
    const state = this.#stateOf(realm);
    state.term = { start: Math.min(state.term.start, now()), end };
  }

  /** Ends a term before its time. The next one begins now, and has its full time. */
  end(realm: Realm): void {
    this.#close(realm, { ...this.#rules.termAt(this.termOf(realm).end, realm), start: now() });
  }

  #close(realm: Realm, next: Term): void {
    const state = this.#stateOf(realm);
    if (state.isClosing) return;
    state.isClosing = true;
    const { ranks, ended } = this.#rules;
    // The armies of those who are away have fought, too.
    for (const lord of realm.lords.values()) attempt('The world of a lord', () => surroundings.settle?.(lord));
    state.isClosing = false;
    // All places are known before the first score goes back to 0.
    const standings = [...realm.lords.values()]
      .filter((lord) => hasCome(lord, state.term))
      .map((lord) => ({ lord, rankings: ranks.map((type) => rankingOf(lord, type)) }));
    for (const [at, type] of ranks.entries()) state.last.set(type, standings[0]?.rankings[at]?.placed ?? []);
    state.term = next;
    for (const { lord, rankings } of standings)
      attempt('The end of a contest', () => ended(lord, ...rankings.map(({ me }) => me?.r ?? 0)));
  }
}

/** A term of some weeks, from Monday to Monday. */
export function weeksAt(second: number, weeks: number): Term {
  const first = weekOf(second) - (weekOf(second) % weeks);
  // Week 0 began three days before 1970.
  return { start: startOfDay(7 * first - 3), end: startOfDay(7 * (first + weeks) - 3) };
}
export const weekAt = (second: number): Term => weeksAt(second, 1);

export const rankedContests: GameModule = {
  realmEnds: (realm) => contests.map((contest) => contest.termOf(realm).end),

  settleRealm(realm) {
    for (const contest of contests) contest.settle(realm);
  },
};
