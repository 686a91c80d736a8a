import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import type { FileEntry } from '#engine/resource/config.ts';
import { ringOut } from '#resource/sound/src/notation/perform.ts';
import { parts, piecesOf } from '#resource/sound/src/pieces.ts';
import { sharedCache, tidy } from './cache.ts';
import { copy, filesBelow, keepOnly } from './files.ts';
import { progress } from './progress.ts';

const kit = fileURLToPath(new URL('../../resource/sound/', import.meta.url));
const cache = join(sharedCache, 'sounds');

/** Tells all that a part is made from: its own files, and everything that is neither a score nor an effect. */
function keyOf(part: string): string {
  const hash = createHash('sha256').update(readFileSync(join(kit, 'package.json')));
  for (const file of filesBelow(join(kit, 'src')).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts')))
    if (file.startsWith(part) || !/^(scores|effects)\//.test(file))
      hash.update(file).update(readFileSync(join(kit, 'src', file)));
  return hash.digest('hex').slice(0, 16);
}

/** The folder with the finished files of a part. Renders them if anything they are made from has changed. */
async function rendered(part: string): Promise<string> {
  const name = part.replace(/^.*\/|\.ts$/g, '');
  const folder = join(cache, `${name}-${keyOf(part)}`);
  if (existsSync(folder)) return folder;
  // It gets its name when it is whole, because a build may be broken off, and another may run beside it.
  const unfinished = join(cache, `new-${process.pid}-${name}`);
  await promisify(execFile)(process.execPath, ['--import', 'tsx', 'src/render.ts', unfinished, part], { cwd: kit });
  try {
    renameSync(unfinished, folder);
  } catch (error) {
    // Unless another build has finished the same part meanwhile.
    if (!existsSync(folder)) throw error;
    rmSync(unfinished, { recursive: true });
  }
  return folder;
}

/** Makes all music and effects and writes them to `sounds/` in the output folder. */
export async function buildSounds(output: string): Promise<Record<string, FileEntry>> {
  const sources = new Map<string, string>();
  const waiting = [...parts];
  const seams = new Map<string, number>();
  const used = new Set<string>();
  const done = progress('Playing music and sounds', parts.length);
  const work = async () => {
    for (let part = waiting.shift(); part; part = waiting.shift()) {
      const folder = await rendered(part);
      for (const file of readdirSync(folder)) sources.set(file, join(folder, file));
      for (const { file, seam } of await piecesOf(part)) if (seam) seams.set(`${file}.mp3`, Number(seam.toFixed(3)));
      used.add(folder);
      done();
    }
  };
  await Promise.all(Array.from({ length: availableParallelism() }, work));

  const folder = join(output, 'sounds');
  for (const [file, source] of sources) copy(source, join(folder, file));
  keepOnly(
    folder,
    [...sources.keys()].map((file) => join(folder, file)),
  );
  tidy(cache, (name) => used.has(join(cache, name)));
  return Object.fromEntries(
    [...sources.keys()]
      .sort()
      .map((file) => [
        file.replace('.', '_'),
        { kind: 'sound', url: `sounds/${file}`, ...(seams.has(file) && { ringOut, seam: seams.get(file) }) },
      ]),
  );
}
