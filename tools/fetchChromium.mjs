// The browser of `npm test`, fetched where none is. Plain JavaScript, but the packages must be installed.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { onPath, root, startChromium } from './prepare.mjs';
import { run } from './run.mjs';

const isRoot = process.getuid?.() === 0;
/** What "chromium" is there waits for a shop for programs, which containers don't reach. */
const isUbuntu = existsSync('/etc/os-release') && /ubuntu/i.test(readFileSync('/etc/os-release', 'utf8'));

/** Without input, so that nobody is asked. */
const quietly = async (command, args, { env, ...options } = {}) =>
  (await run(command, args, { stdio: 'ignore', env: { ...env, ...process.env }, ...options })).code === 0;

// Downloads that don't answer are given up within a minute.
const listPackages = () => quietly('apt-get', ['update', '-qq'], { timeout: 50_000 });
const downloads = '/var/cache/apt/archives';
const sizeOf = (path) => statSync(path, { throwIfNoEntry: false })?.size ?? 0;
const bytesIn = (folder) =>
  existsSync(folder) ? readdirSync(folder).reduce((sum, file) => sum + sizeOf(join(folder, file)), 0) : 0;

/** True once nothing has come from apt for a minute. */
function noticeSilence() {
  let [before, since] = [0, Date.now()];
  return () => {
    const bytes = bytesIn(downloads) + bytesIn(join(downloads, 'partial'));
    if (bytes !== before) [before, since] = [bytes, Date.now()];
    return Date.now() - since > 60_000;
  };
}

/** First it only downloads: an installation that has begun must not be broken off. */
async function installPackages(...names) {
  const install = (how, options) =>
    quietly('apt-get', ['install', '-y', '-qq', how, `-oDir::Cache::archives=${downloads}`, ...names], {
      env: { DEBIAN_FRONTEND: 'noninteractive' },
      ...options,
    });
  return (await install('--download-only', { isStuck: noticeSilence() })) && install('--no-download');
}

const cli = join(root, 'node_modules/playwright-core/cli.js');
/** It tries each download five times. */
const fetchBrowser = () =>
  quietly(process.execPath, [cli, 'install', '--no-shell', 'chromium'], {
    env: { PLAYWRIGHT_DOWNLOAD_CONNECTION_TIMEOUT: '8000' },
  });
/** The packages that Playwright's browser lacks: they stand in a list. */
async function missingPackages() {
  const { output } = await run(process.execPath, [cli, 'install-deps', '--dry-run', 'chromium'], { stdio: 'pipe' });
  return output.match(/(?<=^ {2})\S+$/gm) ?? [];
}

async function findChromium() {
  try {
    const { path, browser } = await startChromium();
    await browser.close();
    return path;
  } catch {
    return undefined;
  }
}

/** The path of a browser that starts: one that is here, else that of the system, else Playwright's own. */
export async function needChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  let found = await findChromium();
  if (!found && isRoot && !isUbuntu && onPath('apt-get')) {
    console.log('Installing Chromium …');
    if ((await listPackages()) && (await installPackages('chromium'))) found = await findChromium();
  }
  if (found) return found;
  console.log('Fetching a Chromium of Playwright …');
  const isFetched = await fetchBrowser();
  found = await findChromium();
  // Others than root would be asked for a password.
  if (!found && isFetched && isRoot && onPath('apt-get') && (await listPackages())) {
    if (await installPackages(...(await missingPackages()))) found = await findChromium();
  }
  return found;
}
