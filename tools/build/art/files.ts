import { createHash } from 'node:crypto';
import {
  copyFileSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';

/** Writes a file at once: a build may be broken off, and another may run beside it. */
export function write(file: string, data: string | Uint8Array): void {
  const unfinished = `${file}.${process.pid}`;
  writeFileSync(unfinished, data);
  renameSync(unfinished, file);
}

export const digest = (data: string | Uint8Array) => createHash('sha256').update(data).digest('hex').slice(0, 20);

const filesBelow = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name))
    .sort();

/** Changes with the contents of these files and folders. */
export function stampOf(root: string, paths: readonly string[]): string {
  const hash = createHash('sha256');
  for (const path of paths) {
    const file = join(root, path);
    for (const part of statSync(file).isDirectory() ? filesBelow(file) : [file])
      hash.update(part.slice(root.length)).update(readFileSync(part));
  }
  return hash.digest('hex');
}

/**
 * Copies files from the cache to their places in the output, where they are not there already, and takes away what
 * else lies in its folder `art`. A copy is as old as its original.
 */
export function fill(output: string, cache: string, copies: Readonly<Record<string, string>>): void {
  const places = new Set<string>();
  for (const [url, file] of Object.entries(copies)) {
    const [from, to] = [join(cache, file), join(output, url)];
    places.add(to);
    const { size, atime, mtime, mtimeMs } = statSync(from);
    const copy = statSync(to, { throwIfNoEntry: false });
    if (copy?.size === size && Math.trunc(copy.mtimeMs) === Math.trunc(mtimeMs)) continue;
    mkdirSync(dirname(to), { recursive: true });
    copyFileSync(from, to);
    utimesSync(to, atime, mtime);
  }
  for (const file of filesBelow(join(output, 'art'))) if (!places.has(file)) rmSync(file);
}

const day = 24 * 3600 * 1000;
/** Frees the cache of what is no longer used. What is young may belong to a build that runs beside this one. */
export function tidy(cache: string, used: ReadonlySet<string>): void {
  for (const file of readdirSync(cache)) {
    const path = join(cache, file);
    if (!used.has(file.replace(/(-\d+)?\.\w+$/, '')) && Date.now() - statSync(path).mtimeMs > day) rmSync(path);
  }
}
