import { assign } from '#engine/assign.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { claimAll, postUnclaimed } from '../mail/unclaimed.ts';
import { type EventRules, events, isRunning, lettersOf, spanOf } from './events.ts';
import { type Run, runOf } from './runs.ts';

/** An event that stood in another phase when a payment was ordered. */
interface Then {
  readonly event: EventRules;
  readonly run: Run;
  readonly then: Run['phase'];
  readonly phase: Run['phase'];
}

/** For the call the events stand as they did in that second. */
export function asOrdered<Result>(lord: Lord, ordered: number, call: (changed: readonly Then[]) => Result): Result {
  const changed = [...events.values()].flatMap(({ event }) => {
    const run = runOf(lord, event);
    const then = phaseThen(lord, event, ordered);
    return then ? [{ event, run, then, phase: run.phase, until: run.until }] : [];
  });
  for (const { run, then } of changed) assign(run, { phase: then, until: lord.now + 1 });
  try {
    return call(changed);
  } finally {
    for (const { run, phase, until } of changed) assign(run, { phase, until });
  }
}

/** A payment counts for the events in which it was ordered, however late it is confirmed, and not for those that have begun since. */
export const payAsOrdered = <Result>(lord: Lord, ordered: number, pay: () => Result): Result =>
  asOrdered(lord, ordered, (changed) => {
    // What he could claim when they left has gone out by letter. What he has reached since comes for no payment.
    for (const { event, phase } of changed) if (phase === 'away') claimAll(lord, lettersOf(lord, event));
    const toppedUp = () => lord.deeds.count('topUp', 0);
    const before = toppedUp();
    try {
      return pay();
    } finally {
      const paid = toppedUp() - before;
      for (const { event, run, then, phase } of paid > 0 ? changed : []) {
        if (then === 'running') run.atEnd?.add('topUp', paid, 0, lord.day);
        if (then === 'announced') run.before.add('topUp', paid, 0, lord.day);
        // While it still answers their claims.
        if (phase === 'away')
          postUnclaimed(lord, { ty: MailSenderType.ACTIVITY, tid: event.id }, lettersOf(lord, event));
      }
    }
  });

/** The phase of an event in that second, if it is another one now. */
function phaseThen(lord: Lord, event: EventRules, second: number): Run['phase'] | undefined {
  const { phase, times } = runOf(lord, event);
  const { start, end } = spanOf(lord, { event });
  const runs = isRunning(lord, { event });
  if (second < start) return runs ? 'announced' : undefined;
  if (second < end) return runs ? undefined : 'running';
  return second < end + times.stays && phase === 'away' ? 'over' : undefined;
}
