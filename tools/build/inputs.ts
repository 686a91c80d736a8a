import { readFileSync, statSync } from 'node:fs';
import { normalize } from 'node:path';
import type { Plugin } from 'vite';

/** All files from which something was made, with their ages. */
export type Inputs = Record<string, number | undefined>;

export const ageOf = (path: string) => statSync(path, { throwIfNoEntry: false })?.mtimeMs;

/** What was made of these files and others last time, if none of them has changed since. */
export function unchanged<Made>(cache: string, files: readonly string[]): (Made & { inputs: Inputs }) | undefined {
  try {
    const known: Made & { inputs: Inputs } = JSON.parse(readFileSync(cache, 'utf8'));
    const inputs = Object.entries(known.inputs);
    const fresh = inputs.every(([path, age]) => ageOf(path) === age) && files.every((path) => path in known.inputs);
    return fresh ? known : undefined;
  } catch {
    return undefined;
  }
}

/** Adds all that a bundle reads. It writes paths with slashes on every system. */
export const noteInputs = (inputs: Inputs): Plugin => ({
  name: 'inputs',
  buildEnd() {
    for (const id of this.getModuleIds()) if (!id.startsWith('\0')) inputs[normalize(id)] = ageOf(id);
  },
});
