// `npm start`: installs what is missing, builds what changed, serves the game and builds again after each change.
import { spawn } from 'node:child_process';
import { installPackages, root } from './prepare.mjs';

installPackages();
console.log('Building … The first time, all pictures and sounds are made, which takes a minute or more.');
await run('tools/build/build.ts', '--development');
await run('tools/live.ts');

/**
 * Runs a script of the project, and passes signals on to it: a server left behind would keep its port. Those that npm gets
 * arrive here because "package.json" has no shell left between the two (`exec`).
 */
async function run(...script) {
  const child = spawn(process.execPath, ['--import', 'tsx', ...script], { cwd: root, stdio: 'inherit' });
  const pass = (signal) => child.kill(signal);
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, pass);
  const [code, signal] = await new Promise((ended) => child.on('exit', (...how) => ended(how)));
  for (const each of signals) process.off(each, pass);
  if (signal) process.kill(process.pid, signal);
  else if (code !== 0) process.exit(code);
}
