import { Backdrop } from '#engine/controls/Backdrop.ts';
import { stage } from '#engine/display/Stage.ts';

const background = new Backdrop();
Object.assign(background, { width: '100%', height: '100%' });

/** Puts a picture below everything that is on the stage, in the place of the one that was there. */
export function addBackground(name: string): void {
  background.source = name;
  stage.add(background, 0);
}
