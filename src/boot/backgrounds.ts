import { assign } from '#engine/assign.ts';
import { Backdrop } from '#engine/controls/Backdrop.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';

const background = new Backdrop();
assign(background, { width: '100%', height: '100%' });

/** Puts a picture below everything that is on the stage, in the place of the one that was there. */
export function addBackground(name: string): void {
  background.source = name;
  stage.add(background, 0);
}

/**
 * Frees the picture behind the stage, for screens that fill the window: nobody sees it there, and it takes as much
 * memory as a dozen buildings.
 */
export function putBackgroundAway(): void {
  background.removeFromParent();
  if (background.source) resources.unload(background.source);
}

export function bringBackgroundBack(): void {
  if (background.source && !background.parent) stage.add(background, 0);
}
