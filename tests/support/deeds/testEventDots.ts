import { beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { dailyMark } from '#modules/activity/activity/dailyMark.ts';
import type { EventBody } from '#modules/activity/activity/messages.ts';
import type { Lord } from '#server/core/Lord.ts';
import { announce, type EventModule } from '#server/modules/activity/events.ts';
import { phases } from '#server/modules/activity/phases.ts';
import { runs } from '#server/modules/activity/runs.ts';
import { type Client, startClient } from '../client.ts';
import { hubOf } from '../lookAtEvent.ts';
import { enter, findAnew, goHome, walk } from './places.ts';

/** What the event keeps of the lord, or whatever else changes it. */
type News<State> = Partial<State> | ((lord: Lord) => unknown);

interface EventRow {
  readonly event: EventModule<never>;
  /** Tells the client how it stands when nothing waits, and then what one reason changes. */
  readonly tell: (lord: Lord, reason?: number) => void;
  readonly parts: readonly string[];
}

/** By parts of an event's page, what alone makes them wait; `nothing` tells how it stands when none does. */
export function waits<State extends object>(
  event: EventModule<State>,
  nothing: News<State>,
  ...reasons: readonly (readonly [part: string, news: News<State>])[]
): EventRow {
  const learn = (lord: Lord, news: News<State>) =>
    typeof news === 'function' ? news(lord) : Object.assign(lord.of(event), news);
  return {
    event: event as EventModule<never>,
    tell(lord, reason) {
      lord.renew(event);
      learn(lord, nothing);
      const news = reason === undefined ? undefined : reasons[reason]?.[1];
      if (news) learn(lord, news);
      announce<EventBody>(lord, event, { ...event.event.conf?.(lord), ...event.event.live?.(lord) });
    },
    parts: reasons.map(([part]) => part),
  };
}

/**
 * Of each event: once the lord has looked at it and nothing waits, it has no dot; each reason alone puts one on the way from
 * the city to the part.
 *
 *     testEventDots('mid', [waits(archeryAct, { given: 0, hasOpenedBox: true }, ['tabs/0', { given: 1 }])]);
 */
export function testEventDots(account: string, rows: readonly EventRow[]): void {
  describe(`red dots of events of a ${account} lord`, () => {
    let client: Client;
    beforeAll(async () => {
      client = await startClient({ account });
      const { lord } = client.server;
      for (const event of lord.of(runs).keys()) phases.remove(lord, event);
    });

    for (const { event, tell, parts } of rows) {
      const { id } = event.event;
      const name = Object.entries(ActivityIds).find(([, each]) => each === id)?.[0];
      test(`${name}: ${parts.join(', ')}`, async () => {
        const { lord } = client.server;
        const hub = hubOf(id) === ViewConst.WelfareMain ? 'welfare' : 'activity';
        const dotsWith = async (reason?: number, part = '') => {
          await goHome(client);
          tell(lord, reason);
          await client.wait(50);
          return walk(client, `${hub} topList/0 ${part}`.trim(), 'the last');
        };
        onTestFinished(() => phases.remove(lord, id));
        // That an event is new today would be a reason by itself.
        vi.spyOn(dailyMark, 'isSet').mockReturnValue(false);
        findAnew(lord, id);
        await enter(client, event);
        expect(await dotsWith()).toEqual([false, false]);
        for (const [reason, part] of parts.entries())
          expect(await dotsWith(reason, part), part).toEqual([true, true, ...(part ? [true] : [])]);
      });
    }
  });
}
