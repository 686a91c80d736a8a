import { beforeEach, expect, test } from 'vitest';
import { type Client, startClient } from '../../../../tests/support/client.ts';
import { modelOfCity } from './records/modelOfCity.ts';

let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'new' });
});
test('x', () => {
  const m = modelOfCity();
  console.log(
    Object.values(m.allBuilds)
      .map((b) => [b.id, b.name, b.level, b.isLock, b.isCreated, b.getBuildActionBtns()?.join()].join(' '))
      .join('\n'),
  );
  console.log(m.allSuburbBuilds[1001], m.allBuilds[1]?.showData, m.allBuilds[1]?.showData?.buildImg);
  console.log(client.logged);
  expect(1).toBe(1);
});
