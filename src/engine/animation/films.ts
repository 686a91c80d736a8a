import type { AnimationEntry, AnimationFile } from '../resource/config.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Film } from './Film.ts';

const missing: AnimationEntry = { pictures: [], animations: {} };

/** Pictures that only animations show. The others belong to screens, which free them themselves. */
const own = /^(part|figure|soldier)\//;

const groupOf = (name: string): string => `film/${name}`;

/** How often each film is loaded. Its pictures go with the last one. */
const loaded = new Map<string, number>();

/** Loads all animations of a name, with their pictures. What is missing has been logged, and nothing is shown for it. */
export async function loadFilm(name: string): Promise<Film> {
  loaded.set(name, (loaded.get(name) ?? 0) + 1);
  const key = resources.animationKey(name);
  const file = key === undefined ? undefined : await resources.load<AnimationFile>(key);
  const entry = file?.[name] ?? missing;
  const shared = entry.pictures.filter((picture) => !own.test(picture));
  const freed = entry.pictures.filter((picture) => own.test(picture));
  resources.createGroup(groupOf(name), key !== undefined && file ? [key, ...freed] : freed);
  await Promise.allSettled([resources.loadGroup(groupOf(name)), ...shared.map((each) => resources.loadPicture(each))]);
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
