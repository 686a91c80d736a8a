/** The game while somebody changes it: what he saves in `src/` and `resource/` is built, and open pages load anew. */
import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { createServer } from 'vite';
import { loadTables } from '#resource/tables/load.ts';
import { Tables } from '#server/core/Tables.ts';
import { play } from '#server/play.ts';
import { root } from './prepare.mjs';

/** Milliseconds: editors and `git` save several files at once. */
const pause = 100;

const vite = await createServer({
  configFile: false,
  root: join(root, 'src'),
  cacheDir: join(root, 'build/cache/vite'),
  appType: 'custom',
  logLevel: 'warn',
  optimizeDeps: { noDiscovery: true },
  server: { host: '127.0.0.1' },
});
await vite.listen();
// Vite's script hears when the page shall load anew, and shows errors over it. A tunnel may lead only to the game.
const game = await play(`import('${vite.resolvedUrls?.local[0]}@vite/client').catch(() => {});`);

/** A process of its own sees changed files anew. What fails leaves the last good build in place. */
async function build(): Promise<void> {
  const script = ['--import', 'tsx', join(root, 'tools/build/build.ts'), '--development'];
  try {
    const { stdout, stderr } = await promisify(execFile)(process.execPath, script, { cwd: root });
    console.log(`${stderr}${stdout}`.trim());
    game.tables = Tables.of(await loadTables());
    vite.ws.send({ type: 'full-reload' });
  } catch (error) {
    const message = String((error as { stderr?: string }).stderr || error).trim();
    console.error(message);
    vite.ws.send({ type: 'error', err: { message, stack: '' } });
  }
}

let isWaiting = false;
let last = Promise.resolve();
vite.watcher.add(join(root, 'resource')).on('all', (_, file) => {
  if (isWaiting || file.endsWith('.test.ts')) return;
  isWaiting = true;
  last = last.then(async () => {
    await new Promise((done) => setTimeout(done, pause));
    isWaiting = false;
    await build();
  });
});
