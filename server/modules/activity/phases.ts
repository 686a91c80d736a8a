import { assign } from '#engine/assign.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Deeds } from '../../core/Deeds.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { type AnyEvent, bodyOf, type EventRules, events, lettersOf } from './events.ts';
import { concerns, day, newRun, type Run, runOf, type Times } from './runs.ts';

/** A phase that ends sooner ends in the very second, others with the next request or minute. */
const soon = 3600;

type Phase = Run['phase'];

/** What happens to a lord when a phase begins. */
const begins: Readonly<Record<Phase, (lord: Lord, module: AnyEvent, times?: Partial<Times>) => void>> = {
  announced(lord, module, times) {
    const run = newRun(lord, module.event, times);
    assign(run, { phase: 'announced', until: lord.now + (module.event.announced ?? day) });
    lord.renew(module);
  },

  running(lord, module, times) {
    newRun(lord, module.event, times);
    lord.renew(module);
  },

  over(lord, { event }) {
    const run = runOf(lord, event);
    assign(run, { phase: 'over', until: lord.now + run.times.stays, atEnd: new Deeds(lord.deeds) });
    event.ended?.(lord);
  },

  away(lord, { event }) {
    const run = runOf(lord, event);
    postUnclaimed(lord, { ty: MailSenderType.ACTIVITY, tid: event.id }, lettersOf(lord, event));
    assign(run, { phase: 'away', until: lord.now + run.times.away });
  },
};

/** Tells the client which phase has begun. */
function tell(lord: Lord, { event }: AnyEvent): void {
  const { phase } = runOf(lord, event);
  if (phase === 'away') lord.push('ACTIVITY_REMOVE_PUSH', { id: event.id });
  else lord.push(phase === 'over' ? 'ACTIVITY_END_PUSH' : 'ACTIVITY_START_PUSH', bodyOf(lord, event));
  planNext(lord, event);
}

const begin =
  (phase: Phase) =>
  (lord: Lord, id: number, times?: Partial<Times>): void => {
    const module = events.get(id) ?? refuse(Reason.unknown);
    begins[phase](lord, module, times);
    tell(lord, module);
  };

/** Lets a phase of an event begin now, and tells the client. */
export const phases = {
  announce: begin('announced'),
  start: begin('running'),
  end: begin('over'),
  remove: begin('away'),

  /** The event goes on, but all that the lord has done and taken in it is forgotten. */
  reset(lord: Lord, id: number): void {
    const module = events.get(id) ?? refuse(Reason.unknown);
    const { until, times } = runOf(lord, module.event);
    newRun(lord, module.event, times).until = until;
    lord.renew(module);
    lord.push('ACTIVITY_RESET_PUSH', { list: [bodyOf(lord, module.event)] });
  },
} as const;

const next = { announced: 'running', running: 'over', over: 'away', away: 'running' } as const;

/** Each phase begins when it was due, also while the lord was away. `giftIn`: the event in which a friend gives him something now. */
export function passTime(lord: Lord, giftIn?: AnyEvent): void {
  for (const module of events.values()) {
    const { event } = module;
    let hasChanged = false;
    for (;;) {
      const run = runOf(lord, event);
      const isNew = run.nth === 0;
      if (isNew && !concerns(lord, event)) break;
      // The first one waits for him, however long he is away.
      if (isNew) run.until = lord.now;
      else if (run.phase === 'away') skipMissed(lord, run, event);
      if (run.until > lord.now) break;
      const comes = run.phase === 'away' && event.announced && !isNew ? 'announced' : next[run.phase];
      // Who is settled while he is away finds what begins when he comes: its first day is the one on which he is there.
      const finds = lord.visit.since !== undefined || module === giftIn;
      if (!finds && comes !== 'over' && comes !== 'away') break;
      lord.asOf(run.until, () => begins[comes](lord, module, run.times));
      hasChanged = true;
    }
    if (hasChanged) tell(lord, module);
  }
}

/** An event that has come and left again while he was away brings him nothing. */
function skipMissed(lord: Lord, run: Run, { announced = 0 }: EventRules): void {
  const { runs, stays, away } = run.times;
  const round = announced + runs + stays + away;
  const missed = Math.max(0, Math.floor((lord.now - run.until + away) / round));
  run.start += missed * round;
  run.until += missed * round;
  run.nth += missed;
}

/** Lets the next phase begin in time, if that is soon. */
export function planNext(lord: Lord, event: EventRules): void {
  const { until } = runOf(lord, event);
  if (until - lord.now < soon) lord.at(until * 1000, () => passTime(lord));
}
