// `npm start`: installs what is missing, builds what changed, serves the game and builds again after each change.
import { join } from 'node:path';
import { installPackages, root, run } from './prepare.mjs';

installPackages();
const tsx = join(root, 'node_modules/.bin/tsx');
console.log('Building … The first time, all pictures and sounds are made, which takes a minute or more.');
run(tsx, ['tools/build/build.ts', '--development']);
run(tsx, ['tools/live.ts']);
