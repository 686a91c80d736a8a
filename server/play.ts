import { loadTables } from '#resource/tables/load.ts';
import { lastingKey } from './account/lastingKey.ts';
import { GameServer } from './core/GameServer.ts';
import { serve } from './serve.ts';

/**
 * Serves the built client and its game, and tells the address. `PORT` chooses the port; `HOST` the address, where other
 * machines shall reach it; `ENCRYPT_KEY` the key of the client's requests, for a client that is configured elsewhere.
 * `script` runs in each page of this machine before the client.
 */
export async function play(script?: string): Promise<GameServer> {
  const encryptKey = process.env.ENCRYPT_KEY || lastingKey();
  const game = new GameServer({ tables: await loadTables(), encryptKey, sells: true });
  const port = Number(process.env.PORT ?? 8080);
  // "set HOST=… && npm start" leaves a blank behind it.
  const address = process.env.HOST?.trim() || undefined;
  try {
    const { url, outerUrls } = await serve(game, { port, address, script });
    console.log(`Three Banners: ${url}`);
    if (outerUrls.length > 0) console.log(`On other devices: ${outerUrls.join(' or ')}`);
  } catch (error) {
    // Some shells and package managers set HOST for purposes of their own.
    const host = address ? `, HOST (now ${address}) the address` : '';
    console.error(`Cannot listen on port ${port}: ${(error as Error).message}. PORT chooses another${host}.`);
    process.exit(1);
  }
  return game;
}
