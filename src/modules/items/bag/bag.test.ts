import { beforeEach, expect, test } from 'vitest';
import { type Client, startClient } from '../../../../tests/support/client.ts';
import { App } from '../../../framework/App.ts';
import { ViewConst } from '../../../framework/ids/ViewConst.ts';

let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'rich' });
});

test('opens', async () => {
  App.ViewManager.open(ViewConst.PackMainView);
  await client.wait(100);
  expect([client.find('itemList').listData.length, client.logged]).toEqual([1, []]);
});
