import { curtain } from '#engine/display/Curtain.ts';
import { isForInputMethod } from '#engine/input/keys.ts';
import { App } from '../App.ts';

/** On a keyboard, Escape leaves the uppermost dialog. A text that is being written hears it first. */
export function watchKeys(): void {
  globalThis.document?.addEventListener('keydown', (event) => {
    const { key, repeat, defaultPrevented } = event;
    if (curtain.hidesScene || isForInputMethod(event)) return;
    if (key === 'Escape' && !repeat && !defaultPrevented) App.ViewManager.closeUppermost();
  });
}
