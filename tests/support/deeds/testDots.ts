import { beforeAll, describe, expect, test } from 'vitest';
import type { Lord } from '#server/core/Lord.ts';
import { type Client, startClient } from '../client.ts';
import { Fortune, type Things } from './Fortune.ts';
import { goHome, prepare, reload, type Situation, walk } from './places.ts';

/** What the server knows of the lord: `at(arena, { c: 1 })`, or whatever changes it. */
type Reason = Situation | ((lord: Lord) => unknown);

const isList = (reasons: Reasons | Things): reasons is Reasons => Array.isArray(reasons);

/** Reasons for each of which every part on the way has a red dot, and at last one or a list for which the last part has none. */
type Reasons = readonly [there: Reason, ...more: Reason[], gone: Reason | readonly Reason[]];

/**
 * By ways from the city (`'mail tabs/1'`), why there are dots. Things are just enough for a dot on the last part: with
 * one less of any there is none.
 */
export function testDots(
  account: string,
  ways: Readonly<Record<string, Reasons | Things>>,
  before?: (client: Client) => unknown,
): void {
  describe(`red dots of a ${account} lord`, () => {
    let client: Client;
    let home: Fortune;
    beforeAll(async () => {
      client = await startClient({ account });
      await before?.(client);
      home = new Fortune(client.server.lord);
    });

    async function dotsFor(way: string, reason: Reason): Promise<boolean[]> {
      await goHome(client);
      home.restore();
      if (typeof reason === 'function') {
        reason(client.server.lord);
        await reload(client);
      } else await prepare(client, reason);
      await goHome(client);
      return walk(client, way, 'the last');
    }

    async function hasDotWith(way: string, things: Things): Promise<boolean | undefined> {
      await goHome(client);
      home.restore(things);
      await client.wait(50);
      return (await walk(client, way, 'the last')).at(-1);
    }

    for (const [way, reasons] of Object.entries(ways))
      test(way, async () => {
        if (!isList(reasons)) {
          expect(await hasDotWith(way, reasons)).toBe(true);
          for (const [id, enough] of Object.entries(reasons))
            expect(await hasDotWith(way, { ...reasons, [id]: enough - 1 }), `with one less of ${id}`).toBe(false);
          return;
        }
        for (const reason of reasons.slice(0, -1) as Reason[]) {
          const dots = await dotsFor(way, reason);
          expect(dots).toEqual(dots.map(() => true));
        }
        for (const [at, reason] of ([reasons.at(-1)].flat() as Reason[]).entries())
          expect((await dotsFor(way, reason)).at(-1), `gone ${at}`).toBe(false);
      });
  });
}
