import { expect, test } from 'vitest';
import { startClient } from '../../../../tests/support/client.ts';
import { App } from '../../../framework/App.ts';

test('x', async () => {
  const client = await startClient({ account: 'mid7' });
  console.log('in', client.logged);
  App.ViewManager.open(272);
  console.log('open');
  await client.wait(0);
  console.log('waited');
  await client.wait(500);
  console.log('waited', client.logged);
  expect(1).toBe(1);
}, 20000);
