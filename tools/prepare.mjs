// What everything here needs of the machine. Plain JavaScript: nothing is installed yet, and Node may be too old.
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 12) || (major === 21 && minor < 7)) {
  console.error(`Node 20.12, 21.7 or newer is needed; this is ${process.version}.`);
  process.exit(1);
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

const { ProgramFiles = '', 'ProgramFiles(x86)': olderPrograms = '', LOCALAPPDATA = '' } = process.env;
/** Where Windows and macOS have browsers: not on the path. */
const installed = [
  ...['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'].flatMap((program) =>
    [ProgramFiles, olderPrograms, LOCALAPPDATA].map((folder) => join(folder, program)),
  ),
  ...['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
];

/** Where Chromium, Chrome or Edge is: `CHROMIUM`, or the first one that is installed. */
export const findChromium = () =>
  process.env.CHROMIUM ??
  ['chromium', 'chromium-browser', 'google-chrome', 'chrome'].map(onPath).find(Boolean) ??
  installed.find(existsSync);

export const noChromium =
  'The browser tests need Chromium, Chrome or Edge. Install one (Debian: "apt-get install chromium"), or set CHROMIUM to its path.';

/** Finds Chromium, or installs it where that is possible. */
export function needChromium() {
  const found = findChromium();
  if (found || process.getuid?.() !== 0 || !onPath('apt-get')) return found;
  console.log('Installing Chromium …');
  try {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'ignore', env });
  } catch {
    // Whoever needs it says what to do.
  }
  return findChromium();
}
