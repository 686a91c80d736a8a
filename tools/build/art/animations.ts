import type { AnimationEntry } from '#engine/resource/config.ts';
import { animationNames, clipNamed } from '#resource/art/animations/all.ts';
import { rounded } from '#resource/art/scripts/animations.ts';
import type { Clip, Motion } from '#resource/art/src/effects/motion.ts';

type Animations = Map<string, AnimationEntry>;

/** Soft parts have no folder of their own in the kit. */
const pictureName = (picture: string) => (/^\w+$/.test(picture) && picture !== 'missing' ? `part/${picture}` : picture);

function entryOf(clip: Clip): AnimationEntry {
  const pictures = new Set<string>();
  const translate = (motion: Motion) => ({
    ...motion,
    parts: motion.parts.map(({ picture, ...part }) => {
      if (!picture) return part;
      pictures.add(pictureName(picture));
      return { picture: pictureName(picture), ...part };
    }),
  });
  const animations = Object.entries(clip).map(([name, motion]) => {
    return [name, typeof motion === 'string' ? motion : translate(rounded(motion))];
  });
  return { pictures: [...pictures], animations: Object.fromEntries(animations) };
}

/** Heroes enter a battle one by one, so each has a file. All others come with the rest of their table. */
function fileOf(name: string, table: string): string {
  const [kind, id] = name.split('_');
  if (table !== 'patterns') return table;
  return kind === 'hero' ? `hero-${id}` : kind;
}

/**
 * The animations of each file. `asked`: names that the client asks for. Some are made of fixed words and ids, beyond those
 * that the kit lists; without all of their pictures they lead nowhere.
 */
export function animationFiles(asked: readonly string[], pictures: ReadonlySet<string>): Map<string, Animations> {
  const listed = Object.entries(animationNames()).flatMap(([table, names]) =>
    names.map((name) => [name, table] as const),
  );
  const tables = new Map(listed);
  if (tables.size < listed.length) throw new Error('Some animations have two entries');
  const files = new Map<string, Animations>();
  for (const name of new Set([...tables.keys(), ...asked])) {
    const clip = clipNamed(name);
    const entry = clip && entryOf(clip);
    const lost = entry?.pictures.find((picture) => !pictures.has(picture));
    if (entry && !lost) {
      const file = fileOf(name, tables.get(name) ?? 'patterns');
      files.set(file, (files.get(file) ?? new Map()).set(name, entry));
    } else if (tables.has(name)) throw new Error(`The animation ${name} shows ${lost ?? 'nothing'}`);
  }
  return files;
}
