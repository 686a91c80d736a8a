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
  const file = key === undefined ? undefined : await resources.load<AnimationFile>(key);
  const entry = file?.[name] ?? missing;
  resources.createGroup(groupOf(name), key !== undefined && file ? [key, ...entry.pictures] : []);
  await Promise.allSettled([resources.loadGroup(groupOf(name))]);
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
