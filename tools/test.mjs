// `npm test`: everything that must hold, on any machine with Node and git. CI runs the same.
// `npm test -- FOLDER …`: the types, and only the tests in these folders or files.
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { needChromium } from './fetchChromium.mjs';
import { noChromium, root } from './prepare.mjs';
import { installPackages, run, runNpm } from './run.mjs';

await installPackages();
const only = process.argv.slice(2);
// Chosen tests fetch none: those in a browser look for it themselves.
const CHROMIUM = only.length > 0 ? process.env.CHROMIUM : await needChromium();

const started = Date.now();
const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;
const options = { stdio: 'pipe', env: { ...process.env, CHROMIUM, NO_COLOR: '1' } };

/** Waits for what runs, and shows its output only if it fails, so that the fault is what one sees. */
async function step(name, running) {
  const since = Date.now();
  const { code, output } = await running;
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name}, ${seconds(since)}`);
  if (code !== 0) console.log(output);
  return code === 0;
}

/** Runs a command of a package by its script: what lies in `node_modules/.bin` only a shell can start on Windows. */
const tool = (file, ...args) => run(process.execPath, [join(root, 'node_modules', file), ...args], options);
const tsc = (...args) => tool('typescript/bin/tsc', ...args);
const tsx = (...args) => tool('tsx/dist/cli.mjs', ...args);

const checks = () => [
  step('format and lint', tool('@biomejs/biome/bin/biome', 'ci', '--error-on-warnings', '.')),
  step(
    'unchecked calls',
    tool('oxlint/bin/oxlint', '--type-aware', '--deny-warnings', 'src', 'server', 'tools', 'tests'),
  ),
  step('import directions', tsx('tools/check/imports.ts')),
  step('texts', tsx('tools/check/texts.ts')),
  ...['art', 'sound', 'tables'].map((kit) =>
    step(`resource/${kit}`, runNpm(`run -s check -w resource/${kit}`, options)),
  ),
];

const results = await Promise.all([
  // First: the compiler learns from them what they have, and names whoever reads a column or a setting that is gone.
  await step('tables', tsx('resource/tables/scripts/pack.ts')),
  step('types', tsc('--noEmit')),
  // The tests read the lists of pictures and sounds. The browser tests bundle their own client: that of `npm start` stays.
  step('resources', tsx('tools/build/build.ts', '--resources')),
  // Among all checks the linter does it.
  ...(only.length > 0 ? [step('types of the game', tsc('-p', 'src'))] : checks()),
]);

const report = join(root, `build/tests-${process.pid}.json`);
const reporters = ['--reporter=default', '--reporter=json', `--outputFile=${report}`];
const all = CHROMIUM ? [] : ['--project=!browser'];
// Each worker loads the whole client once: for a few files that costs more than it saves.
const chosen = only.length > 0 ? ['--maxWorkers=2', ...only] : all;
results.push(await step('tests', tool('vitest/vitest.mjs', 'run', ...reporters, ...chosen)));
if (!CHROMIUM && only.length === 0) results.push(await step('browser tests', { code: 1, output: noChromium }));

let counts = { numPassedTests: 0, numFailedTests: 0 };
try {
  counts = JSON.parse(readFileSync(report, 'utf8'));
} catch {
  // The step above has shown why there is no report.
}
rmSync(report, { force: true });
const failedSteps = results.filter((passed) => !passed).length;
console.log(`\nAll in ${seconds(started)}`);
console.log(
  `${counts.numPassedTests} passed, ${counts.numFailedTests + (counts.numFailedTests ? 0 : failedSteps)} failed`,
);
if (failedSteps > 0 || counts.numPassedTests === 0) process.exit(1);
