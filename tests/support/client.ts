import '../../src/main.ts';
import { LoginMain } from '#boot/LoginMain.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { leaveGame } from '#framework/start/channelServices.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { situationOf } from '#server/core/situations.ts';
import { serveFiles } from './files.ts';
import { joinServer } from './joinServer.ts';
import { gather } from './logged.ts';
import { reset } from './reset.ts';
import { running } from './running.ts';
import { partNamed, press } from './screen.ts';
import { stackOf } from './stack.ts';
import { type TableRows, tablesWith } from './tables.ts';

interface Options {
  /** Its first letters choose the lord's fortune: new, mid, poor, rich. */
  account?: string;
  /** Rows that take the place of others in this test, by table and key. */
  tables?: TableRows;
  /** One that an earlier client has played on, or that is told beforehand what to do. */
  server?: GameServer;
  /** False: the test leads the player into his city by itself, with `enter` or step by step. */
  enters?: boolean;
  /** Whether the tutorial runs. Absent: for all but new lords, whose first lesson would cover the city. */
  tutorial?: boolean;
}

/** A frame in milliseconds. Longer ones are enough for long waits: no timer of the game is called twice in a second. */
const frame = 50;
const longFrame = 1000;

/** Lets everything happen that needs no time: replies arrive, promises go on. */
const settle = () => new Promise<void>((done) => setImmediate(done));

/**
 * The whole client and the local server in this process, without a window. The test moves the time. When this returns, the
 * player has logged in and stands in his city. The next start ends the client before it.
 */
export async function startClient({
  account = 'new',
  tables: rows,
  server: known,
  enters = true,
  tutorial,
}: Options = {}) {
  running.end?.();
  GuideConst.isOpen = tutorial ?? situationOf(account) !== 'new';
  const tables = await tablesWith(rows);
  const server = known ?? new GameServer({ tables });
  const logged: string[] = [];
  const undo = [
    clock.takeOver(),
    gather(logged, (_, text) => running.log.push(text), stackOf),
    joinServer(server),
    serveFiles(tables),
  ];
  running.end = () => {
    reset();
    for (const each of undo) each();
    running.end = undefined;
  };

  const client = {
    /** Warnings and errors so far. */
    logged,
    server,

    /** The uppermost visible part of that name in its layout: in a list that of the last row. */
    // biome-ignore lint/suspicious/noExplicitAny: the test knows the part
    find: (name: string): any => partNamed(stage, name),

    /** Touches a part where a finger would, and lets the replies arrive. */
    async tap(part: string | Part): Promise<void> {
      press(part);
      await client.wait(0);
    },

    /** Lets so many milliseconds pass, with all their frames and replies. */
    async wait(milliseconds: number): Promise<void> {
      const step = milliseconds > 60_000 ? longFrame : frame;
      for (let left = milliseconds; ; left -= step) {
        await settle();
        clock.advance(Math.max(0, Math.min(step, left)));
        if (left <= step) break;
      }
      await settle();
      // As for the frame that a player would see now: lists have their rows.
      stage.settle();
    },

    /** Logs in and enters the server that is proposed, until the player stands in his city. */
    async enter(): Promise<void> {
      for (let tries = 0; !App.readyNotify; tries++) {
        if (tries > 200) throw new Error(`The client does not reach the game:\n${logged.join('\n')}`);
        await client.wait(frame);
        if (client.find('enterBtn')) await client.tap('enterBtn');
      }
      // A test that fails shows what came after the login.
      running.log.length = 0;
    },

    /** The player leaves, and plays another lord on the same page. */
    async changeLord(to: string): Promise<void> {
      leaveGame();
      globalThis.InnerSdk = { login: (callback) => callback({ acc: to, pwd: 'secret' }) };
      LoginUtil.loginSDKReq();
      await client.wait(1000);
      await client.enter();
      await client.wait(1000);
    },

    end: () => running.end?.(),
  };

  // Left by tests without a client: the client chooses its own.
  Reflect.deleteProperty(globalThis, 'platform');
  globalThis._gameCfg_ = { ...server.configuration(), resURL: 'http://local/', accURL: 'http://local' };
  globalThis.InnerSdk = { login: (callback) => callback({ acc: account, pwd: 'secret' }) };
  stage.add(new LoginMain());
  if (enters) await client.enter();
  return client;
}

export type Client = Awaited<ReturnType<typeof startClient>>;
