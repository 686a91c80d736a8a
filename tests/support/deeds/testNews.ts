import { beforeAll, describe, expect, test } from 'vitest';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { PushName } from '#server/core/GameModule.ts';
import { type Client, startClient } from '../client.ts';
import { goHome, walk } from './places.ts';

export type News = { [Name in PushName]: readonly [push: Name, body: MessageBody<Name>] }[PushName];

/**
 * By ways from the city, news each of which alone puts a red dot on every part of them. After all of `nothing` there is none.
 *
 *     testNews('mid', [['LEAGUE_WAR_RED_PUSH', { t: 1, r: 0 }]], [['league sysGp/8', ['LEAGUE_WAR_RED_PUSH', { t: 1, r: 1 }]]]);
 */
export function testNews(
  account: string,
  nothing: readonly News[],
  rows: readonly (readonly [way: string, ...news: News[]])[],
  before?: (client: Client) => unknown,
): void {
  describe(`red dots after news for a ${account} lord`, () => {
    let client: Client;
    beforeAll(async () => {
      client = await startClient({ account });
      await before?.(client);
    });

    async function dotsAfter(way: string, news: readonly News[]): Promise<boolean[]> {
      await goHome(client);
      for (const [push, body] of news) client.server.push(push, body as never);
      await client.wait(50);
      return walk(client, way, 'the last');
    }

    for (const [way, ...news] of rows)
      test(`${way} ${JSON.stringify(news)}`, async () => {
        const before = await dotsAfter(way, nothing);
        const after = await dotsAfter(way, [...nothing, ...news]);
        expect([before, after]).toEqual([before.map(() => false), after.map(() => true)]);
      });
  });
}
