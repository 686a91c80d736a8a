// `npm test`: everything that must hold, on any machine with Node 20 and git. CI runs the same.
// `npm test -- FOLDER …`: the types, and only the tests in these folders or files.
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium, installPackages, needChromium, root } from './prepare.mjs';

installPackages();
const only = process.argv.slice(2);
const CHROMIUM = only.length > 0 ? findChromium() : needChromium();

const started = Date.now();
const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

/** Runs a command and shows its output only if it fails, so that the fault is what one sees. */
function step(name, command, ...args) {
  const since = Date.now();
  return new Promise((done) => {
    let output = '';
    const child = spawn(command, args, { cwd: root, env: { ...process.env, CHROMIUM, NO_COLOR: '1' } });
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (output += data));
    child.on('close', (code) => {
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name}, ${seconds(since)}`);
      if (code !== 0) console.log(output);
      done(code === 0);
    });
  });
}

const bin = (name) => join(root, 'node_modules/.bin', name);
const tsx = bin('tsx');

const checks = () => [
  step('format and lint', bin('biome'), 'ci', '--error-on-warnings', '.'),
  step('unchecked calls', bin('oxlint'), '--type-aware', '--deny-warnings', 'src', 'server', 'tools', 'tests'),
  step('import directions', tsx, 'tools/check/imports.ts'),
  step('texts', tsx, 'tools/check/texts.ts'),
  ...['art', 'sound', 'tables'].map((kit) =>
    step(`resource/${kit}`, 'npm', 'run', '-s', 'check', '-w', `resource/${kit}`),
  ),
];

const results = await Promise.all([
  // First: the compiler learns from them what they have, and names whoever reads a column or a setting that is gone.
  await step('tables', tsx, 'resource/tables/scripts/pack.ts'),
  step('types', bin('tsc'), '--noEmit'),
  // The tests read the lists of pictures and sounds. The browser tests bundle their own client: that of `npm start` stays.
  step('resources', tsx, 'tools/build/build.ts', '--resources'),
  // Among all checks the linter does it.
  ...(only.length > 0 ? [step('types of the game', bin('tsc'), '-p', 'src')] : checks()),
]);

const report = join(root, `build/tests-${process.pid}.json`);
// Each worker loads the whole client once: for a few files that costs more than it saves.
const chosen = only.length > 0 ? ['--maxWorkers=2', ...only] : [];
results.push(
  await step(
    'tests',
    bin('vitest'),
    'run',
    '--reporter=default',
    '--reporter=json',
    `--outputFile=${report}`,
    ...chosen,
  ),
);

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
