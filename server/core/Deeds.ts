import type { GoalName } from '#resource/tables/src/ids/goals.ts';

/** What a lord can do: the goals of tasks, and what only events count. Amounts for what he gathers, spends and tops up (in cents). */
export type DeedName =
  | GoalName
  | 'stages'
  | 'studies'
  | 'buildings'
  | 'quests'
  | 'speedUpMinutes'
  | 'activity'
  | 'grandRecruits'
  | 'gathered'
  | 'plundered'
  | 'chiefs'
  | 'fallenHeroes'
  | 'merit'
  | 'drill'
  | 'coins'
  | 'gold'
  | 'orders'
  | 'topUp';

interface Tally {
  readonly ever: number;
  /** The latest day on which it was done, and how often then. */
  readonly day: number;
  readonly thatDay: number;
}

/** How often a lord has done each thing. What is about something counts for that, and for the goal as a whole (0). */
export class Deeds {
  readonly #tallies: Map<string, Tally>;

  /** `earlier`: those with which it begins. */
  constructor(earlier?: Deeds) {
    this.#tallies = new Map(earlier ? earlier.#tallies : []);
  }

  add(goal: DeedName, times: number, about: number, day: number): void {
    for (const each of new Set([0, about])) {
      const tally = { ever: this.count(goal, each) + times, day, thatDay: this.count(goal, each, day) + times };
      this.#tallies.set(`${goal} ${each}`, tally);
    }
  }

  /** On one day, or without it ever. */
  count(goal: DeedName, about: number, day?: number): number {
    const tally = this.#tallies.get(`${goal} ${about}`);
    if (day === undefined) return tally?.ever ?? 0;
    return tally?.day === day ? tally.thatDay : 0;
  }
}
