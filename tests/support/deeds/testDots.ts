import { beforeAll, describe, expect, test } from 'vitest';
import type { Lord } from '#server/core/Lord.ts';
import { type Client, startClient } from '../client.ts';
import { Fortune } from './Fortune.ts';
import { goHome, prepare, reload, type Situation, walk } from './places.ts';

/** What the server knows of the lord: `at(arena, { c: 1 })`, or whatever changes it. */
type Reason = Situation | ((lord: Lord) => unknown);

/**
 * By ways from the city (`'mail tabs/1'`): a reason for which each part on the way has a red dot, and one for which the last
 * part has none.
 */
export function testDots(
  account: string,
  ways: Readonly<Record<string, readonly [there: Reason, gone: Reason]>>,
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

    for (const [way, [there, gone]] of Object.entries(ways))
      test(way, async () => {
        const dots = await dotsFor(way, there);
        expect(dots).toEqual(dots.map(() => true));
        expect((await dotsFor(way, gone)).at(-1)).toBe(false);
      });
  });
}
