// Runs what belongs to `npm start`, `npm test` and the like. Plain JavaScript: nothing is installed yet.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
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

/** Runs a command in the project's folder, until it or this process ends. Only with `stdio: 'pipe'` it gives the output. */
export function run(command, args, options) {
  return new Promise((done) => {
    let output = '';
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...options });
    children.add(child);
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (data) => (output += data));
    child.on('close', (code) => {
      children.delete(child);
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

/** Installs the packages when they are missing or the list of them changed. */
export async function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages …');
  const { code } = await runNpm('ci --no-audit --no-fund --loglevel=error');
  if (code !== 0) process.exit(code ?? 1);
  mkdirSync(join(root, 'node_modules'), { recursive: true });
  writeFileSync(stamp, wanted);
}
