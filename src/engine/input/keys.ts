import { curtain } from '../display/Curtain.ts';
import type { Part } from '../display/Part.ts';
import { stage } from '../display/Stage.ts';
import { restsAt } from './rest.ts';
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
  // Before all others: a key that has pressed something does nothing else.
  if (parts.size === 0) globalThis.document?.addEventListener('keydown', onKey, true);
  const ofKey = parts.get(key) ?? new Set();
  parts.set(key, ofKey);
  part.on('added', () => ofKey.add(part)).on('removed', () => ofKey.delete(part));
  if (part.onStage) ofKey.add(part);
}

/**
 * The key belongs to letters that are being put together. `isComposing` doesn't tell: Safari has ended them before the key that
 * confirms them, and phones keep the last word of any text open until a blank follows.
 */
export const isForInputMethod = ({ keyCode }: KeyboardEvent): boolean => keyCode === 229;

/** A field or a button of the page hears its keys itself. */
function onKey(event: KeyboardEvent): void {
  const { key, repeat, defaultPrevented, target } = event;
  if (target !== document.body || repeat || isForInputMethod(event) || defaultPrevented) return;
  if (pressKey(key)) event.preventDefault();
}

/** Touches the uppermost part of that key as a finger would, with all that follows from it. False if none can be reached. */
export function pressKey(key: string): boolean {
  if (curtain.hidesScene) return false;
  for (const part of [...(parts.get(key) ?? [])].reverse()) {
    const { x, y } = toStage(part, part.width / 2, part.height / 2);
    if (!isFree(stage, part, x, y) || restsAt(stage.touches, x, y)) continue;
    touchAt(x, y);
    return true;
  }
  return false;
}

/** A tap at that place of the stage. */
export function touchAt(x: number, y: number): void {
  stage.touches.begin(x, y, finger);
  stage.touches.end(x, y, finger);
}
