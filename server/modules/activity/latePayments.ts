import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { events, lettersOf, spanOf } from './events.ts';
import { runOf } from './runs.ts';

/**
 * A payment counts for the events in which it was ordered, however late it is confirmed, and not for those that have begun since:
 * for the call they stand as they did in that second.
 */
export function asOrdered<Result>(lord: Lord, ordered: number, call: () => Result): Result {
  const others = [...events.values()].flatMap(({ event }) => {
    const run = runOf(lord, event);
    const { phase, until } = run;
    const { start, end } = spanOf(lord, { event });
    const wasOn = start <= ordered && ordered < end;
    return wasOn === (phase === 'running' && until > lord.now) ? [] : [{ event, run, phase, until, wasOn }];
  });
  for (const { run, wasOn } of others)
    Object.assign(run, wasOn ? { phase: 'running', until: lord.now + 1 } : { phase: 'announced' });
  const toppedUp = () => lord.deeds.count('topUp', 0);
  const before = toppedUp();
  try {
    return call();
  } finally {
    const paid = toppedUp() - before;
    for (const { event, run, phase, until, wasOn } of others) {
      Object.assign(run, { phase, until });
      if (paid > 0) (wasOn ? run.atEnd : run.before)?.add('topUp', paid, 0, lord.day);
      // His rewards have gone out by letter already: these follow.
      if (paid > 0 && wasOn && phase === 'away')
        postUnclaimed(lord, { ty: MailSenderType.ACTIVITY, tid: event.id }, lettersOf(lord, event));
    }
  }
}
