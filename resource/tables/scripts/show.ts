// Shows rows as the client gets them: npm run show -- <table> [key]
import { loadTables } from '../load.ts';

const [name = '', key] = process.argv.slice(2);
const tables = await loadTables();
const table = tables[name];
if (!table) throw new Error(`There is no table “${name}”: src/ids/tables.ts names them all`);
console.log(JSON.stringify(key === undefined ? table : table[key], null, 2));
