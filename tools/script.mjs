// `npm run build` and others: installs what is missing, and runs the script that is named first with all that follows.
import { installPackages, script } from './run.mjs';

await installPackages();
await script(...process.argv.slice(2));
