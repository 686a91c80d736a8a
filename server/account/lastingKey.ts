import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';

const folder = new URL('../../build/', import.meta.url);
const file = new URL('encrypt.key', folder);

/** A key that outlives the server: pages that stay open go on with the one that they were given. */
export function lastingKey(): string {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    const key = randomBytes(17).toString('base64').slice(0, 23);
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, key);
    return key;
  }
}
