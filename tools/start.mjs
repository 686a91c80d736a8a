// `npm start`: installs what is missing, builds what changed and serves the game.
import { join } from 'node:path';
import { installPackages, root, run } from './prepare.mjs';

installPackages();
const tsx = join(root, 'node_modules/.bin/tsx');
run(tsx, ['tools/build/build.ts', '--development']);
run(tsx, ['server/main.ts']);
