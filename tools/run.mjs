// Runs what belongs to `npm start`, `npm test` and the like. Plain JavaScript: nothing is installed yet.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './prepare.mjs';

const children = new Set();
const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
let ending;

/** Ends all that runs, and then this process: a server left behind would keep its port. */
function end(signal) {
  ending = signal;
  for (const child of children) child.kill();
  endAfterAll();
}
function endAfterAll() {
  if (!ending || children.size > 0) return;
  for (const signal of signals) process.off(signal, end);
  process.kill(process.pid, ending);
}
for (const signal of signals) process.on(signal, end);
// Whoever is killed passes no signal on.
const npm = process.ppid;
setInterval(() => process.ppid !== npm && end('SIGTERM'), 1000).unref();

/**
 * Runs a command in the project's folder, until it or this process ends. Only with `stdio: 'pipe'` it gives the output. It is ended
 * once `isStuck`, asked each second, says so.
 */
export function run(command, args, { isStuck, ...options } = {}) {
  return new Promise((done) => {
    let output = '';
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...options });
    children.add(child);
    const watch = isStuck && setInterval(() => isStuck() && child.kill(), 1000);
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (data) => (output += data));
    child.on('close', (code) => {
      children.delete(child);
      clearInterval(watch);
      endAfterAll();
      if (!ending) done({ code, output });
    });
  });
}

/** Runs npm, which on Windows only a shell can start. */
export const runNpm = (command, options) => run(`npm ${command}`, [], { shell: true, ...options });

/** Runs a script of the project; this process ends with it if it fails. */
export async function script(...args) {
  const { code } = await run(process.execPath, ['--import', 'tsx', ...args]);
  if (code !== 0) process.exit(code ?? 1);
}

/** Absent: '' */
const textOf = (...path) => {
  const file = join(root, ...path);
  return existsSync(file) ? readFileSync(file, 'utf8') : '';
};

/**
 * For whom the packages were installed, and what npm has left there since. Many have native parts, which npm chooses by the
 * system and by Node, and two systems may share this folder. Node's own updates don't matter within one of its main versions.
 */
function installation() {
  // Asking the network for this machine's names could take seconds.
  process.report.excludeNetwork = true;
  const { glibcVersionRuntime } = process.report.getReport().header;
  const machine = [process.platform, process.arch, glibcVersionRuntime ? 'glibc' : '', process.versions.modules];
  const packages = [textOf('package-lock.json'), textOf('node_modules', '.package-lock.json')];
  return createHash('sha256')
    .update([...machine, ...packages].join('\n'))
    .digest('hex');
}

/** Installs the packages, unless those are there that this machine, this Node and the list of them ask for. */
export async function installPackages() {
  if (textOf('node_modules', '.installed') === installation()) return;
  console.log('Installing packages …');
  // All of them, also where npm's settings or NODE_ENV leave some out.
  const { code } = await runNpm(
    'ci --include=dev --include=optional --include=peer --no-audit --no-fund --loglevel=error',
  );
  if (code !== 0) process.exit(code ?? 1);
  writeFileSync(join(root, 'node_modules', '.installed'), installation());
}
