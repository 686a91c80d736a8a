/**
 * Random play through whatever views are registered. The same code and seed play the same game; a longer one is
 * `SEED=7 TAPS=5000 npm test -- tests/randomPlay`.
 */
import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { balances } from '#server/core/balances.ts';
import { chanceFrom, oneOf } from '#server/core/drops.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { openingsOf, openView } from '#tools/gallery/views.ts';
import { startClient } from './support/client.ts';
import { slowLine } from './support/lag.ts';
import { lend } from './support/lend.ts';
import { loadedModel, lordRecord } from './support/models.ts';
import { RandomPlayer } from './support/RandomPlayer.ts';
import { tablesWith } from './support/tables.ts';

const seed = Number(process.env.SEED ?? 1);
const taps = Number(process.env.TAPS ?? 300);
/** Moves from one view that is opened for the player to his way home. */
const round = 15;
const lags = [0, 0, 100, 400, 900];
/** What is said while a connection is replaced. */
const ofReconnect = /次重连|avatarInfo is null/;

const countsOf = (record: AvatarInfo, items: Iterable<readonly [number, number]>) => ({
  ...Object.fromEntries(Object.values(balances).map((key) => [key, record[key]])),
  ...Object.fromEntries([...items].filter(([, count]) => count > 0)),
});
const clientCounts = () =>
  countsOf(lordRecord(), loadedModel(ControllerConst.Pack).packData?.item.map(({ id, c }) => [id, c] as const) ?? []);

test.each(['mid', 'poor', 'rich'])(
  'random play as %s logs no error, always leads home, and keeps the counts of the server',
  async (account) => {
    const chance = chanceFrom(seed * 1000 + account.charCodeAt(0));
    lend(Math, { random: chanceFrom(seed) });
    const server = new GameServer({ tables: await tablesWith(), seed });
    const line = slowLine(server);
    const client = await startClient({ server, account });
    const player = new RandomPlayer(client, chance);
    const story = () => `SEED=${seed}, after:\n${player.moves.slice(-25).join('\n')}\n`;
    const expectNoError = () =>
      expect(
        client.logged.splice(0).filter((text) => !ofReconnect.test(text)),
        story(),
      ).toEqual([]);
    const loseConnection = () => {
      player.moves.push('lose the connection');
      server.fault('close');
    };

    for (let done = 0; done < taps; done += round) {
      line.lag = oneOf(lags, chance) ?? 0;
      const before = JSON.stringify(clientCounts());
      const opening = openingsOf(oneOf(App.ViewManager.registered, chance)?.key ?? 0)[0];
      if (opening && chance() < 0.85) {
        player.moves.push(`open ${opening.name}, with a lag of ${line.lag}`);
        openView(opening);
      }
      // An opening may make up what the lord owns. A new load puts that right.
      let isLost = JSON.stringify(clientCounts()) !== before;
      if (isLost) loseConnection();
      await client.wait(300);

      for (let move = 0; move < round; move++) {
        const luck = chance();
        if (luck < 0.01 && !isLost) {
          isLost = true;
          loseConnection();
        } else if (luck < 0.1) await player.drag();
        else if (luck > 0.25 || !player.type()) player.tap();
        await client.wait(oneOf([0, 50, 150, 500], chance) ?? 0);
        expectNoError();
      }

      line.lag = 0;
      await client.wait(isLost ? 3000 : 1000);
      expect(await player.goHome(), `No way home. ${story()}`).toBe(true);
      await client.wait(50);
      expectNoError();
      expect(clientCounts(), story()).toEqual(countsOf(server.lord.record, server.lord.items));
    }
  },
  60_000 + taps * 100,
);
