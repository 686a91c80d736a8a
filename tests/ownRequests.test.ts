/*
 * Checks that requests which the client repeats on its own raise no toast when the server turns
 * them down. The refusals are set first, then the requests so far are counted, and only then do
 * the pushes with their short countdowns set the client asking. After 59 seconds each name must
 * have been sent six more times.
 */
import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { RequestName } from '#server/core/GameModule.ts';
import { enterAlliance } from './support/alliance.ts';
import { startClient } from './support/client.ts';
import { toasts } from './support/taps.ts';

const refused: readonly RequestName[] = [
  'AVATAR_ENERGY_REFRESH_REQ',
  'AVATAR_SHAS_REFRESH_REQ',
  'AVATAR_PROSPERITY_REFRESH_REQ',
  'BUILD_SOUL_REQ',
  'FEATHER_GENERATE_REQ',
  'BUILD_TRAP_PROD_FI_REQ',
  'JAIL_REFEXECUTION_REQ',
  'SHOP_TIME_STATE_REQ',
  'TREASURE_REFRESH_REQ',
];

test('what the client asks by itself again and again disturbs nobody when it is refused', async () => {
  const client = await startClient({ account: 'mid' });
  await enterAlliance(client);
  App.ViewManager.open(ViewConst.LeagueView);
  await client.wait(2000);
  for (const name of refused) client.server.answer(name, { state: 204 });
  const said = toasts();
  // Entering the alliance and opening its view may have sent some of these already, so only the
  // difference counts: 2 before and 8 after make the expected 6.
  const before = refused.map((name) => client.server.requests(name).length);
  client.server.push('AVATAR_UPDATE_PUSH', { ecd: 1, scd: 1, pcd: 1, hcd: 1 });
  client.server.push('FEATHER_UPDATE_PUSH', { cd: 1 });
  client.server.push('BUILD_CASTLEWALL_UPDATE_PUSH', { q: [{ uid: 7, ty: 1, n: 5, st: 1, cd: 1000 }] });
  client.server.push('JAIL_UPDATE_PUSH', { tnCd: 1 });
  client.server.push('SHOP_TIME_OPEN_PUSH', { cd: 1 });
  client.server.push('TREASURE_UPDATE_PUSH', { arcd: 1 });
  // The six requests belong to this span; whoever changes the wait has to count them anew.
  await client.wait(59_000);
  const asked = refused.map((name, at) => [name, client.server.requests(name).length - (before[at] ?? 0)]);
  // Each goes on asking, and ever more rarely.
  expect(asked).toEqual(refused.map((name) => [name, 6]));
  expect(said).toEqual([]);
});
