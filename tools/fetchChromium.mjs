// The browser of `npm test`, fetched where none is. Plain JavaScript, but the packages must be installed.
import { existsSync, readFileSync } from 'node:fs';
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
const installPackage = (name) =>
  quietly('apt-get', ['install', '-y', '-qq', name], { env: { DEBIAN_FRONTEND: 'noninteractive' } });
/** It tries each download five times. */
const playwright = (...args) =>
  quietly(process.execPath, [join(root, 'node_modules/playwright-core/cli.js'), ...args], {
    env: { PLAYWRIGHT_DOWNLOAD_CONNECTION_TIMEOUT: '8000' },
  });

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
    if ((await listPackages()) && (await installPackage('chromium'))) found = await findChromium();
  }
  if (found) return found;
  console.log('Fetching a Chromium of Playwright …');
  const isFetched = await playwright('install', '--no-shell', 'chromium');
  found = await findChromium();
  // Others than root would be asked for a password.
  if (!found && isFetched && isRoot && (await playwright('install-deps', 'chromium'))) found = await findChromium();
  return found;
}
