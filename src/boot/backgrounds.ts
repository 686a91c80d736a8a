import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Backdrop } from '#engine/controls/Backdrop.ts';
import { Gradient } from '#engine/display/Gradient.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';

/** Milliseconds in which the picture rises out of the page's colours. */
const rise = 500;
const whole = { width: '100%', height: '100%' } as const;

class Background extends Backdrop {
  protected override get fadeTime(): number {
    return rise;
  }
}

const picture = assign(new Background(), whole);
const ground = assign(new Group(), { ...whole, name: 'background' });
ground.add(picture);
let name = '';

/** The colours of the page below the canvas. A shell without a page has none. */
function pageColours(): string {
  return typeof document === 'undefined' ? '' : getComputedStyle(document.body).getPropertyValue('--sunset');
}

/** Puts a picture below everything that is on the stage, in the place of the one that was there. */
export function addBackground(source: string): void {
  name = source;
  show();
}

/**
 * Frees the picture behind the stage, for screens that fill the window: nobody sees it there, and it takes as much
 * memory as a dozen buildings.
 */
export function putBackgroundAway(): void {
  ground.removeFromParent();
  picture.source = '';
  if (name) resources.unload(name);
}

export function bringBackgroundBack(): void {
  if (name && !ground.parent) show();
}

function show(): void {
  stage.add(ground, 0);
  picture.source = name;
  const colours = resources.picture(name) ? '' : pageColours();
  if (colours) void awaitPicture(colours);
}

async function awaitPicture(colours: string): Promise<void> {
  const sunset = ground.add(assign(new Gradient(colours), whole), 0);
  // One that the server refuses leaves the colours there.
  if (await resources.loadPicture(name)) clock.after(rise, () => sunset.destroy());
}
