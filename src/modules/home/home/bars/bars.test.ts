/*
 * Starts a client, lets it run for a while, then checks its log and a label.
 */
import { expect, test } from 'vitest';
import { startClient } from '../../../../../tests/support/client.ts';

test('bars open', async () => {
  const client = await startClient({ account: 'mid' });
  await client.wait(3000);
  expect(client.logged).toEqual([]);
  expect(client.find('lbTl').text).toBe('x');
});
