import { clock } from '#engine/clock.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { tablesWith } from './tables.ts';

/** The local server of the running test. Tests in `server/core` and `server/modules` get a new one each. */
export let server: GameServer;

/** Makes it, and takes the time into the test's hands until the returned function is called. */
export async function freshServer(): Promise<() => void> {
  server = new GameServer({ tables: await tablesWith() });
  return clock.takeOver();
}
