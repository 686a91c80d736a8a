import { gunzipSync } from 'fflate';
import { clock } from '../../engine/clock.ts';
import { Log } from '../../engine/Log.ts';
import { utf8 } from '../../engine/net/utf8.ts';
import { resources } from '../../engine/resource/ResourceManager.ts';
import { content, type Tables } from './content.ts';

const bundle = 'config_bz';

/** Unpacks the tables and hands them to all who need them. Rejects when they can't be had: then there is no game. */
export async function initConfig(): Promise<void> {
  const packed = await resources.load<Uint8Array>(bundle);
  if (!packed) throw new Error('The tables are missing');
  const start = clock.now();
  const tables: Tables = JSON.parse(utf8.decode(gunzipSync(packed)));
  takeTables(tables);
  resources.unload(bundle);
  Log.trace(`The tables are unpacked; nothing moved for ${Math.round(clock.now() - start)} ms`);
}

export function takeTables(tables: Tables): void {
  for (const config of content.configs) config.initConfig(tables);
}
