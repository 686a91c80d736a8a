// How the build touches files. It may be broken off, and another may run beside it: no file is ever seen half written.
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';
import { threadId } from 'node:worker_threads';

let begun = 0;

/** Lets `make` write under another name, and gives the file its own when it is whole. */
function atOnce(file: string, make: (unfinished: string) => void): void {
  const unfinished = `${file}.${process.pid}-${threadId}-${begun++}.unfinished`;
  mkdirSync(dirname(file), { recursive: true });
  make(unfinished);
  renameSync(unfinished, file);
}

/** Writes a file, unless it holds just this already. */
export function write(file: string, data: string | Uint8Array): void {
  const bytes = typeof data === 'string' ? Buffer.from(data) : data;
  const isSame = statSync(file, { throwIfNoEntry: false })?.size === bytes.length && readFileSync(file).equals(bytes);
  if (!isSame) atOnce(file, (unfinished) => writeFileSync(unfinished, bytes));
}

/** Copies a file, unless that was done already: a copy is as old as its original. */
export function copy(from: string, to: string): void {
  const { size, atimeMs, mtimeMs } = statSync(from);
  const known = statSync(to, { throwIfNoEntry: false });
  // Times don't come back from the file system quite as they were set.
  if (known?.size === size && Math.abs(known.mtimeMs - mtimeMs) < 0.01) return;
  atOnce(to, (unfinished) => {
    copyFileSync(from, unfinished);
    utimesSync(unfinished, atimeMs / 1000, mtimeMs / 1000);
  });
}

/** The way from a folder to what lies in it, written with slashes on every system. */
export const pathFrom = (folder: string, file: string): string => relative(folder, file).replaceAll(sep, '/');

/** Paths of all finished files in a folder and its folders, from there on. */
export function filesBelow(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !entry.name.endsWith('.unfinished'))
    .map((entry) => pathFrom(folder, join(entry.parentPath, entry.name)))
    .sort();
}

/** Removes all other files from the folder. */
export function keepOnly(folder: string, files: readonly string[]): void {
  const kept = new Set(files);
  for (const file of filesBelow(folder).map((path) => join(folder, path)))
    if (!kept.has(file)) rmSync(file, { force: true });
}

export const digest = (data: string | Uint8Array) => createHash('sha256').update(data).digest('hex').slice(0, 20);

/** Changes with the contents of these files and folders. */
export function stampOf(root: string, paths: readonly string[]): string {
  const hash = createHash('sha256');
  for (const path of paths) {
    const isFolder = statSync(join(root, path)).isDirectory();
    for (const part of isFolder ? filesBelow(join(root, path)).map((below) => `${path}/${below}`) : [path])
      hash.update(part).update(readFileSync(join(root, part)));
  }
  return hash.digest('hex');
}
