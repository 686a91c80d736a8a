import { assign } from '#engine/assign.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { postUnclaimed, unclaimed } from '../mail/unclaimed.ts';
import { type EventRules, events, isRunning, lettersOf, spanOf } from './events.ts';
import { type Run, runOf } from './runs.ts';

/**
 * A payment counts for the events in which it was ordered, however late it is confirmed, and not for those that have begun since:
 * for the call they stand as they did in that second.
 */
export function asOrdered<Result>(lord: Lord, ordered: number, call: () => Result): Result {
  const changed = [...events.values()].flatMap(({ event }) => {
    const run = runOf(lord, event);
    const then = phaseThen(lord, event, ordered);
    return then ? [{ event, run, then, phase: run.phase, until: run.until }] : [];
  });
  for (const { run, then } of changed) assign(run, { phase: then, until: lord.now + 1 });
  // What he could claim when they left has gone out by letter. What he has reached since comes for no payment.
  const left = changed.flatMap(({ event, phase }) => (phase === 'away' ? event : []));
  for (const event of left) unclaimed(lord, lettersOf(lord, event));
  const toppedUp = () => lord.deeds.count('topUp', 0);
  const before = toppedUp();
  try {
    return call();
  } finally {
    const paid = toppedUp() - before;
    for (const { event, run, then, phase, until } of changed) {
      if (paid > 0 && then === 'running') run.atEnd?.add('topUp', paid, 0, lord.day);
      if (paid > 0 && then === 'announced') run.before.add('topUp', paid, 0, lord.day);
      // While it still answers their claims.
      if (paid > 0 && phase === 'away')
        postUnclaimed(lord, { ty: MailSenderType.ACTIVITY, tid: event.id }, lettersOf(lord, event));
      assign(run, { phase, until });
    }
  }
}

/** The phase of an event in that second, if it is another one now. */
function phaseThen(lord: Lord, event: EventRules, second: number): Run['phase'] | undefined {
  const { phase, times } = runOf(lord, event);
  const { start, end } = spanOf(lord, { event });
  const runs = isRunning(lord, { event });
  if (second < start) return runs ? 'announced' : undefined;
  if (second < end) return runs ? undefined : 'running';
  return second < end + times.stays && phase === 'away' ? 'over' : undefined;
}
