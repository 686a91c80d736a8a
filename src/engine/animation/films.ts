import type { AnimationEntry, AnimationFile } from '../resource/config.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Film } from './Film.ts';

const missing: AnimationEntry = { pictures: [], animations: {} };

const groupOf = (name: string): string => `film/${name}`;

/** How often each film is loaded. Its pictures go with the last one. */
const loaded = new Map<string, number>();

/** Loads all animations of a name, with their pictures. What is missing has been logged, and nothing is shown for it. */
export async function loadFilm(name: string): Promise<Film> {
  loaded.set(name, (loaded.get(name) ?? 0) + 1);
  const key = resources.animationKey(name);
  if (key === undefined) return new Film(name, missing);
  const load = (names: readonly string[]) => {
    resources.createGroup(groupOf(name), names);
    return Promise.allSettled([resources.loadGroup(groupOf(name))]);
  };
  // The group holds the file from the start: other films lie in it too, and the last of them may be unloaded meanwhile.
  await load([key]);
  const entry = resources.get<AnimationFile>(key)?.[name] ?? missing;
  if (entry.pictures.length > 0) await load([key, ...entry.pictures]);
  return new Film(name, entry);
}

/** To be called once for each time it was loaded, when nobody plays it any more. */
export function unloadFilm({ name }: Film): void {
  const left = (loaded.get(name) ?? 1) - 1;
  if (left > 0) {
    loaded.set(name, left);
    return;
  }
  loaded.delete(name);
  resources.unloadGroup(groupOf(name));
}
