import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { Deeds } from '../../core/Deeds.ts';
import { type Chance, chanceFrom } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import type { EventRules } from './events.ts';

/** How long an event runs, how long it then stays for those who have something to claim, and how long it is away before it
 *  comes back, all in seconds. */
export interface Times {
  readonly runs: number;
  readonly stays: number;
  readonly away: number;
}

/** How it stands with one event of a lord. */
export interface Run {
  phase: 'announced' | 'running' | 'over' | 'away';
  times: Times;
  start: number;
  /** When the phase ends, in seconds. */
  until: number;
  /** What he had done before it started, and when it ended. */
  readonly before: Deeds;
  atEnd?: Deeds;
  /** The most that he has had in it of what can also become less, by `mode` and target of its goals. */
  readonly most: Map<string, number>;
  /** The live part of its body as he was told it last, as text. */
  told: string;
  /** What it has brought him since then. */
  gained: Reward[];
  readonly luck: Chance;
  /** The days of the calendar on which he was there while it ran. */
  readonly days: Set<number>;
  /** Counts his runs of it, also those that he has missed. 0: what it is about has not been open to him yet. */
  nth: number;
}

export const day = 86_400;
/** The end of permanent events, unless they are given times. */
export const never = 10 ** 10;
const usual: Times = { runs: 7 * day, stays: day, away: 7 * day };

/** A lord's runs, by the events' ids. */
export const runs: GameModule<Map<number, Run>> = { state: () => new Map() };

export function newRun(lord: Lord, { id, isPermanent, ...rules }: EventRules, given?: Partial<Times>): Run {
  const times = { ...usual, ...rules, ...given };
  const last = lord.of(runs).get(id);
  const run: Run = {
    phase: 'running',
    times,
    start: lord.now,
    until: isPermanent && !given ? never : lord.now + times.runs,
    before: new Deeds(lord.deeds),
    most: new Map(),
    told: '{}',
    gained: [],
    luck: chanceFrom(id),
    days: new Set(lord.visit.since === undefined ? [] : [lord.day]),
    nth: last ? last.nth + Number(last.phase !== 'announced') : 1,
  };
  lord.of(runs).set(id, run);
  return run;
}

/** Whether what it is about is open to him. */
export const concerns = (lord: Lord, { needs, fromLevel = 0 }: EventRules): boolean =>
  lord.record.lv >= Math.max(fromLevel, needs ? levelToOpen(lord, needs) : 0);

export function runOf(lord: Lord, event: EventRules): Run {
  const known = lord.of(runs).get(event.id);
  if (known) return known;
  const run = newRun(lord, event);
  return concerns(lord, event) ? run : assign(run, { phase: 'away', until: lord.now, nth: 0 });
}
