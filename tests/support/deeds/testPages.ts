import { beforeAll, describe, expect, test } from 'vitest';
import { eventOf, viewNamed } from '#tools/gallery/views.ts';
import { type Client, startClient } from '../client.ts';
import { partAt } from '../taps.ts';
import { findAnew, goHome, hasDot, shown } from './places.ts';

/**
 * By states of screens that `openings.ts` names: which parts have a red dot there, and after a dash which have none. An event
 * begins anew for each of its states.
 *
 *     testPages('mid', { 'GetTreasureAct.poor': '-tabs/0 -tabs/1' });
 */
export function testPages(account: string, pages: Readonly<Record<string, string>>): void {
  describe(`red dots on pages of a ${account} lord`, () => {
    let client: Client;
    beforeAll(async () => {
      client = await startClient({ account });
    });

    for (const [page, parts] of Object.entries(pages))
      test(page, async () => {
        await goHome(client);
        const event = eventOf(viewNamed(page)[0]?.id ?? 0);
        if (event) findAnew(client.server.lord, event);
        await client.wait(50);
        shown(page)();
        await client.wait(100);
        const seen = parts.split(' ').map((part) => {
          const path = part.replace('-', '');
          return hasDot(partAt(path)) ? path : `-${path}`;
        });
        expect(seen.join(' ')).toBe(parts);
      });
  });
}
