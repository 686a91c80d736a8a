/*
 * Checks that `checkConfigs` rejects a temporary folder whose config class isn't registered.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { checkConfigs } from './checkConfigs.ts';

test('a class that waits for its tables in vain is named with the list that lacks it', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'module-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  // The name must end in `Config.ts` to be read. `most` has no `initConfig` and is passed over, so
  // the error names the class.
  writeFileSync(
    join(folder, 'ShrineConfig.ts'),
    'export const most = 3;\nexport class ShrineConfig { static initConfig() {} }',
  );
  await expect(checkConfigs(folder)).rejects.toThrow('ShrineConfig has no line in src/modules/configs.ts');
});
