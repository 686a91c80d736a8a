import type { AnimationEntry, AnimationFile } from '../resource/config.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Film } from './Film.ts';

const missing: AnimationEntry = { pictures: [], animations: {} };

const groupOf = (name: string): string => `film/${name}`;

/** How often each film is loaded. Its pictures go with the last one. */
const loaded = new Map<string, number>();

/** Makes the files and pictures the film's own, and loads them. False if one is missing. */
async function hold(name: string, files: readonly string[]): Promise<boolean> {
  // The group holds the file from the start: other films lie in it too, and the last of them may be unloaded meanwhile.
  resources.createGroup(groupOf(name), files);
  return resources.loadGroup(groupOf(name)).then(
    () => true,
    () => false,
  );
}

/** The film is handed out without what can't be had: who waits for its end must go on. */
async function complete(film: Film, key: string): Promise<void> {
  const { name } = film;
  const entry = (await resources.loadUntilThere<AnimationFile>(key))?.[name] ?? missing;
  await Promise.all(entry.pictures.map((picture) => resources.loadPicture(picture)));
  if (loaded.has(name)) await hold(name, [key, ...entry.pictures]);
  film.fill(entry);
}

/** Loads all animations of a name, with their pictures. What is missing has been logged, and nothing is shown for it. */
export async function loadFilm(name: string): Promise<Film> {
  loaded.set(name, (loaded.get(name) ?? 0) + 1);
  const key = resources.animationKey(name);
  if (key === undefined) return new Film(name, missing);
  let isWhole = await hold(name, [key]);
  const entry = resources.get<AnimationFile>(key)?.[name] ?? missing;
  if (entry.pictures.length > 0) isWhole = await hold(name, [key, ...entry.pictures]);
  const film = new Film(name, entry);
  if (!isWhole) film.arrival = complete(film, key);
  return film;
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
