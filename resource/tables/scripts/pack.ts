// Packs the tables if they have changed.
import { packTables } from '../load.ts';

await packTables();
