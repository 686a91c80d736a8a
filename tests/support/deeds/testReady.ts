import { beforeAll, describe, expect, test } from 'vitest';
import { type Client, startClient } from '../client.ts';
import { Fortune, type Things } from './Fortune.ts';

/** Changes what the client knows. */
type Change = () => unknown;

/** What is asked, the things that are just enough, the state in which the answer is yes, and changes that make it a no. */
type Row = readonly [ask: () => unknown, has: Things, ready: Change, ...spoils: Change[]];

/**
 * Questions to records and models, at their edges. Each thing less by one makes the answer a no, too.
 *
 *     testReady('mid', { 'gain a star': [() => hero().isCanStarSoulBreak(), { 31502: 2 }, is({ soulStar: 10 }), is({ soulStar: 9 })] });
 */
export function testReady(account: string, rows: Readonly<Record<string, Row>>): void {
  describe(`a ${account} lord is ready to`, () => {
    let client: Client;
    let home: Fortune;
    beforeAll(async () => {
      client = await startClient({ account });
      home = new Fortune(client.server.lord);
    });

    test.each(Object.entries(rows))('%s', async (_what, [ask, has, ready, ...spoils]) => {
      const answer = async (things: Things, ...changes: Change[]) => {
        home.restore(things);
        await client.wait(0);
        for (const change of [ready, ...changes]) change();
        return Boolean(ask());
      };
      expect(await answer(has)).toBe(true);
      for (const [id, enough] of Object.entries(has))
        if (enough > 0) expect(await answer({ ...has, [id]: enough - 1 }), `with one less of ${id}`).toBe(false);
      for (const [at, spoil] of spoils.entries())
        expect(await answer(has, spoil), `after change ${at + 1}`).toBe(false);
    });
  });
}
