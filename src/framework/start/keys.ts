import { curtain } from '#engine/display/Curtain.ts';
import { App } from '../App.ts';

/** On a keyboard, Escape leaves the uppermost dialog. A text that is being written hears it first. */
export function watchKeys(): void {
  globalThis.document?.addEventListener('keydown', ({ key, repeat, isComposing, defaultPrevented }) => {
    if (curtain.hidesScene) return;
    if (key === 'Escape' && !repeat && !isComposing && !defaultPrevented) App.ViewManager.closeUppermost();
  });
}
