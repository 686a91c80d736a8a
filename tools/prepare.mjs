// What everything here needs of the machine. Plain JavaScript: nothing is installed yet.
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

export const onPath = (name) =>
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

export const noChromium =
  'Chromium, Chrome or Edge is needed, and none starts here. Install one, or set CHROMIUM to its path. ' +
  'If only its libraries are missing, "npx playwright-core install-deps chromium" installs them.';

/**
 * Starts Chromium, Chrome or Edge: `CHROMIUM`, or the first one that starts. Some only seem to be here: Ubuntu's is a pointer
 * to a shop for programs. The packages must be installed.
 */
export async function startChromium(args = []) {
  const { chromium } = await import('playwright-core');
  const { CHROMIUM } = process.env;
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'chrome'];
  const here = [...names.map(onPath), ...installed].filter((path) => path && existsSync(path));
  let cause;
  for (const found of CHROMIUM ? [CHROMIUM] : [...here, '']) {
    try {
      // Playwright's own comes last: on some systems even asking for its path fails.
      const path = found || chromium.executablePath();
      return { path, browser: await chromium.launch({ executablePath: path, args }) };
    } catch (error) {
      cause = error;
    }
  }
  throw new Error(noChromium, { cause });
}
