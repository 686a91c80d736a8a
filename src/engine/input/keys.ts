import type { Part } from '../display/Part.ts';
import { stage } from '../display/Stage.ts';
import { rests } from './rest.ts';
import { isFree, toStage } from './touch.ts';

/** No pointer of the browser has this number. */
const finger = -1;

/** By key, the parts on the stage that it presses, the latest last. */
const parts = new Map<string, Set<Part>>();

/**
 * On a keyboard, the key (a `KeyboardEvent.key`) presses this part whenever a finger could. Enter is for what only goes on or
 * takes a gift: what pays or loses something wants a look at the button.
 */
export function pressedBy(key: string, part: Part): void {
  if (parts.size === 0) globalThis.document?.addEventListener('keydown', onKey);
  const ofKey = parts.get(key) ?? new Set();
  parts.set(key, ofKey);
  part.on('added', () => ofKey.add(part)).on('removed', () => ofKey.delete(part));
  if (part.onStage) ofKey.add(part);
}

/** A field or a button of the page hears its keys itself. */
function onKey({ key, repeat, isComposing, defaultPrevented, target }: KeyboardEvent): void {
  if (target === document.body && !repeat && !isComposing && !defaultPrevented) pressKey(key);
}

/** Touches the uppermost part of that key as a finger would, with all that follows from it. */
export function pressKey(key: string): void {
  for (const part of [...(parts.get(key) ?? [])].reverse()) {
    const { x, y } = toStage(part, part.width / 2, part.height / 2);
    if (!isFree(stage, part, x, y) || rests(part)) continue;
    stage.touches.begin(x, y, finger);
    stage.touches.end(x, y, finger);
    return;
  }
}
