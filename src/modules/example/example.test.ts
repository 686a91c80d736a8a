/*
 * Buys something on the example page against a test server, then compares the request and the
 * coins that were spent.
 */
import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { startClient } from '#tests/support/client.ts';

test('the chosen things are bought as often as the player wants', async () => {
  const client = await startClient({ account: 'rich' });
  App.ViewManager.open(ViewConst.Example);
  expect(client.find('offers').items.length).toBeGreaterThan(500);
  // Each item has two offers, one piece and then a dozen, so row 1 is the first item's dozen.
  await client.tap(client.find('offers').rowAt(1));
  await client.tap('plusBtn');
  const coins = client.server.lord.record.gc;
  await client.tap('buyBtn');
  const { id, price } = client.find('offers').selectedItem;
  expect(client.server.requests('EXAMPLE_BUY_REQ')).toEqual([{ id, count: 24 }]);
  // `price` is that of the dozen, which was bought twice.
  expect(client.server.lord.record.gc).toBe(coins - 2 * price);
});
