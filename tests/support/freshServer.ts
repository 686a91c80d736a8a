import { afterEach, beforeEach } from 'vitest';
import { clock } from '#engine/clock.ts';
import { loadTables } from '#resource/tables/load.ts';
import { GameServer } from '#server/core/GameServer.ts';

const tables = await loadTables();
let giveBack: () => void;

/** The local server of the running test. Importing it gives each test a new one, and the time into its hands. */
export let server: GameServer;

beforeEach(() => {
  giveBack = clock.takeOver();
  server = new GameServer({ tables });
});
afterEach(() => giveBack());
