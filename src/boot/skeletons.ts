import { Animation } from '#engine/animation/Animation.ts';
import { loadFilm, unloadFilm } from '#engine/animation/films.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';

const named = ({ children }: Group, name: string) => children.find((child) => child.name === name);

/** Lets an animation of that name play without end in the container, as soon as it is loaded. */
export async function createSkeleton(container: Group, name: string, x = 0, y = 0): Promise<void> {
  if (named(container, name)) return;
  const film = await loadFilm(name);
  if (!container.onStage) return unloadFilm(film);
  const animation = assign(new Animation(film), { x, y, touchEnabled: false });
  animation.once('removed', () => unloadFilm(film));
  container.add(animation).play('bf', 0);
}

export const removeSkeleton = (container: Group, name: string): void => named(container, name)?.destroy();
