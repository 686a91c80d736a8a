import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { ConfigClass } from '#framework/start/content.ts';

/** A module's tests fail while its `…Config.ts` has no line in `configs.ts`: they may hand it the tables, but the game doesn't. */
export async function checkConfigs(folder: string): Promise<void> {
  const files = readdirSync(folder).filter((name) => name.endsWith('Config.ts'));
  if (files.length === 0) return;
  const { configs } = await import('#modules/configs.ts');
  for (const file of files) {
    const exported: Record<string, ConfigClass | undefined> = await import(join(folder, file));
    for (const [name, value] of Object.entries(exported))
      if (value?.initConfig && !configs.includes(value))
        throw new Error(`${name} has no line in src/modules/configs.ts: in the game its tables stay empty`);
  }
}
