/**
 * Random play through whatever views are registered, while connections are lost, requests refused, windows change their size
 * and other lords log in. The same code and seed play the same game; a longer one is
 * `SEED=7 TAPS=5000 npm test -- tests/randomPlay`, with so many taps for each account. It tells each fault as soon as it is found.
 */
import { afterEach, expect, test } from 'vitest';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { balances } from '#server/core/balances.ts';
import { chanceFrom, oneOf } from '#server/core/drops.ts';
import { GameServer } from '#server/core/GameServer.ts';
import type { Lord } from '#server/core/Lord.ts';
import { argumentsOf, type Opening, openingsOf, openView } from '#tools/gallery/views.ts';
import { startClient } from './support/client.ts';
import { slowLine } from './support/lag.ts';
import { lend } from './support/lend.ts';
import { loadedModel, lordRecord } from './support/models.ts';
import { isPrologue, RandomPlayer } from './support/RandomPlayer.ts';
import { tablesWith } from './support/tables.ts';

const seed = Number(process.env.SEED ?? 1);
const taps = Number(process.env.TAPS ?? 200);
/** Moves from one view that is opened for the player to his way home. */
const round = 15;
const lags = [0, 0, 100, 400, 900];
/** The first is that of all other tests. */
const windows = [
  [640, 1138],
  [360, 640],
  [390, 844],
  [844, 390],
  [1280, 720],
] as const;
const fitWindow = ([width, height]: readonly [number, number]) => stage.setWindowSize(width, height);
/** Moments of a duel from which only the server leads on, and a new lord's map, which ends with its chapter. */
const withoutExit = /^(KingBattleHeroSelect\.over|GuideChapter|Embattle\.KINGBATTLE)/;
/** What is said while a connection is replaced, and of a figure that goes before its film has come. */
const usual = /次重连|avatarInfo is null|^Http1 try again|^skeletonEx /;

const countsOf = (record: AvatarInfo, items: Iterable<readonly [number, number]>) => ({
  ...Object.fromEntries(Object.values(balances).map((key) => [key, record[key]])),
  ...Object.fromEntries([...items].filter(([, count]) => count > 0)),
});
const clientCounts = () =>
  countsOf(lordRecord(), loadedModel(ControllerConst.Pack).packData?.item.map(({ id, c }) => [id, c] as const) ?? []);

/** What the client counts otherwise than the server. */
function differences({ record, items }: Lord): string[] {
  const [mine, its]: Record<string, unknown>[] = [clientCounts(), countsOf(record, items)];
  const ids = Object.keys({ ...mine, ...its }).filter((id) => mine?.[id] !== its?.[id]);
  return ids.map((id) => `${id} is ${mine?.[id]}, not ${its?.[id]}`);
}

/** Nothing if the lord lacks what it shows: he may wear all his gear. */
function argumentsFor(opening: Opening): readonly unknown[] | undefined {
  try {
    return argumentsOf(opening);
  } catch {
    return undefined;
  }
}

/** What has come up by itself may cover what an opening taps afterwards. */
function openFor(opening: Opening, given: readonly unknown[]): void {
  try {
    openView(opening, given);
  } catch (error) {
    if (!String(error).includes("can't be tapped")) throw error;
  }
}

/** Two faults that differ only in numbers are one. */
const withoutNumbers = (text: string): string => text.replace(/\d+/g, '#');

afterEach(() => fitWindow(windows[0]));

test.each(['mid', 'poor', 'rich', 'new', 'wenzhao'])(
  'random play as %s logs no error, always leads home, and keeps the counts of the server',
  async (account) => {
    const chance = chanceFrom(seed * 1000 + account.charCodeAt(0));
    lend(Math, { random: chanceFrom(seed) });
    const server = new GameServer({ tables: await tablesWith(), seed });
    const line = slowLine(server);
    const start = () => startClient({ server, account, tutorial: account !== 'new' });
    let client = await start();
    const player = new RandomPlayer(chance);
    const findings = new Set<string>();
    const note = (fault: string) => {
      const story = `${fault}\nSEED=${seed}, after:\n${player.moves.slice(-40).join('\n')}\n`;
      const known = withoutNumbers(fault);
      if (findings.has(known)) return;
      findings.add(known);
      console.error(story);
    };
    const noteErrors = () => {
      for (const text of client.logged.splice(0)) if (!usual.test(text)) note(text);
    };
    const loseConnection = () => {
      const kind = chance() < 0.5 ? 'close' : 'cut';
      player.moves.push(`lose the connection: ${kind}`);
      server.fault(kind);
    };

    const changeWindow = () => {
      const size = oneOf(windows, chance) ?? windows[0];
      player.moves.push(`a window of ${size.join(' x ')}`);
      fitWindow(size);
    };

    while (player.taps < taps) {
      if (chance() < 0.2) changeWindow();
      if (chance() < 0.1) {
        const next = `${account}${oneOf(['', 'Second', 'Third'], chance)}`;
        player.moves.push(`log in as ${next}`);
        await client.changeLord(next);
      }
      line.lag = oneOf(lags, chance) ?? 0;
      const before = JSON.stringify(clientCounts());
      let allow: () => unknown = () => {};
      const opening = oneOf(openingsOf(oneOf(App.ViewManager.registered, chance)?.key ?? 0), chance);
      if (opening && !withoutExit.test(opening.name) && !isPrologue() && chance() < 0.85) {
        player.moves.push(`open ${opening.name}, with a lag of ${line.lag}`);
        const given = argumentsFor(opening);
        // Mostly what the view loads: a tap on a tab has to bring it.
        if (chance() < 0.15) {
          player.moves.push('refuse a request');
          allow = server.fault('refuse');
        }
        if (given) openFor(opening, given);
      }
      // An opening may make up what the lord owns. A new load puts that right.
      let isLost = JSON.stringify(clientCounts()) !== before;
      if (isLost) loseConnection();
      await client.wait(300);
      // What follows may be a login.
      allow();

      for (let move = 0; move < round; move++) {
        const luck = chance();
        if (luck < 0.01 && !isLost) {
          isLost = true;
          loseConnection();
        } else if (luck < 0.02) changeWindow();
        else if (luck < 0.1) await player.drag(client);
        else if (luck < 0.2) player.follow();
        else if (luck > 0.3 || !player.type()) player.tap();
        await client.wait(oneOf([0, 50, 150, 500], chance) ?? 0);
        if (chance() < 0.001) {
          player.moves.push('wait ten minutes');
          await client.wait(600_000);
        }
        noteErrors();
      }

      line.lag = 0;
      await client.wait(isLost ? 3000 : 1000);
      const isHome = await player.goHome(client);
      await client.wait(50);
      noteErrors();
      if (!isHome) {
        note(`No way home from ${player.whereabouts()}`);
        client = await start();
        continue;
      }
      // A battle may have been asked for just now.
      if (differences(server.lord).length > 0) await client.wait(100);
      const wrong = differences(server.lord);
      if (wrong.length > 0) {
        note(`Wrong counts: ${wrong.join()}`);
        loseConnection();
        await client.wait(3000);
      }
    }
    expect([...findings]).toEqual([]);
  },
  60_000 + taps * 1000,
);
