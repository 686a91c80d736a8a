import { expect, test } from 'vitest';
import { startClient } from '../../../../tests/support/client.ts';
import { App } from '../../../framework/App.ts';
import { ViewConst } from '../../../framework/ids/ViewConst.ts';
import type { HomeBaseView } from './HomeBaseView.ts';

test('x', async () => {
  const client = await startClient({ account: 'new' });
  const map = App.ViewManager.getOpenView<HomeBaseView>(ViewConst.HomeBase);
  await client.wait(3000);
  console.log(client.logged.join('\n').slice(0, 3000));
  const count = (part: any): number => 1 + (part.children ?? []).reduce((s: number, c: any) => s + count(c), 0);
  console.log(map && count(map), map?.scrBar.scrollX, map?.scrBar.scrollY, map?.scrBar.width);
  expect(map).toBeDefined();
}, 60000);
