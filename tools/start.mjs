// `npm start`: installs what is missing, builds what changed, serves the game and builds again after each change.
import { installPackages, script } from './run.mjs';

await installPackages();
console.log('Building … The first time, all pictures and sounds are made, which takes a minute or more.');
await script('tools/build/build.ts', '--development');
await script('tools/live.ts');
