import { readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { root } from '../prepare.mjs';

/** The folder of the repository's first work tree. In the others `.git` is a file that leads there. */
function firstTree(): string {
  try {
    const own = resolve(root, readFileSync(join(root, '.git'), 'utf8').replace('gitdir:', '').trim());
    const common = resolve(own, readFileSync(join(own, 'commondir'), 'utf8').trim());
    return basename(common) === '.git' ? dirname(common) : root;
  } catch {
    return root;
  }
}

/**
 * Rendered pictures and sounds, for all work trees of the repository. What lies here is named by a digest of all that it
 * was made from, so that no tree is given another's version.
 */
export const sharedCache = join(firstTree(), 'build/cache');

const week = 7 * 24 * 3600 * 1000;

/** Frees a cache of what is old and not used by this build. What is young may belong to another work tree. */
export function tidy(cache: string, isUsed: (name: string) => boolean): void {
  for (const name of readdirSync(cache)) {
    if (isUsed(name)) continue;
    const made = statSync(join(cache, name), { throwIfNoEntry: false })?.mtimeMs;
    if (made !== undefined && Date.now() - made > week) rmSync(join(cache, name), { recursive: true, force: true });
  }
}
