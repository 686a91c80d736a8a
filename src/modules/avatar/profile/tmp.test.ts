import { expect, test } from 'vitest';
import { startClient } from '../../../../tests/support/client.ts';
import { App } from '../../../framework/App.ts';
test('x', async () => {
  const client = await startClient({ account: 'mid' });
  for (const id of [14, 97, 98]) {
    const t = performance.now();
    if (id === 14) App.ViewManager.open(14); else (App.ViewManager.getOpenView(14) as any).openPage(id);
    await client.wait(300);
    console.log(id, Math.round(performance.now() - t), client.logged.slice(-6).map((l) => l.slice(0, 500)));
  }
  expect(1).toBe(1);
}, 20000);
