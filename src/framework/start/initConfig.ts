import { gunzipSync } from 'fflate';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { utf8 } from '#engine/net/utf8.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { content, type Tables } from './content.ts';

const bundle = 'config_bz';

/** Rejects when they can't be had. */
async function unpack(): Promise<Tables> {
  const packed = await resources.load<Uint8Array>(bundle);
  if (!packed) throw new Error('The tables are missing');
  const start = clock.now();
  try {
    const tables: Tables = JSON.parse(utf8.decode(gunzipSync(packed)));
    Log.trace(`The tables are unpacked; nothing moved for ${Math.round(clock.now() - start)} ms`);
    return tables;
  } catch (error) {
    // Or the next try would get the same broken bytes.
    resources.unload(bundle);
    throw error;
  }
}

function handOut(tables: Tables): void {
  for (const config of content.configs) config.initConfig(tables);
}

let offered: Tables | undefined;
let ahead: Promise<void> | undefined;

/** While the player logs in, who then has to wait that much less. What fails now is tried again when he enters. */
export function unpackAhead(): void {
  if (!resources.knows(bundle)) return;
  ahead = unpack().then(handOut);
  ahead.catch(() => {
    ahead = undefined;
  });
}

/** For the next start, in the place of the file: tests start many clients, and have their tables unpacked. */
export function offerTables(tables: Tables | undefined): void {
  offered = tables;
}

/** Unpacks the tables and hands them to all who need them. Rejects when they can't be had: then there is no game. */
export async function initConfig(): Promise<void> {
  await (ahead ?? (offered ? handOut(offered) : unpack().then(handOut)));
  ahead = offered = undefined;
  resources.unload(bundle);
}
