import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { enterAlliance } from './support/alliance.ts';
import { startClient } from './support/client.ts';
import { loadedModel } from './support/models.ts';

const absurd = 2 ** 31;

test('a level beyond all reason does not keep the game busy for ever', async () => {
  const client = await startClient({ account: 'rich' });
  await enterAlliance(client);
  const [hero] = loadedModel(ControllerConst.Hero).heroList;
  const id = hero?.id ?? 0;
  client.server.push('AVATAR_LVUP_PUSH', { lv: absurd });
  client.server.push('HERO_UPDATE_PUSH', { hs: [{ id, quality: absurd, star: absurd, level: absurd, exp: absurd }] });
  client.server.push('LEAGUE_ACTIVE_UPDATE_PUSH', { alv: absurd });
  await client.wait(1000);
  for (const view of [ViewConst.HeroMain, ViewConst.LeagueActive]) {
    App.ViewManager.open(view);
    await client.wait(500);
  }
  expect(App.ViewManager.isOpen(ViewConst.LeagueActive)).toBe(true);
}, 20_000);
