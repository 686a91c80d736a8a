import { client } from '#boot/client.ts';

/** On a keyboard, Escape is what the back key is on a phone. A text that is being written hears it first. */
export function watchKeys(): void {
  globalThis.document?.addEventListener('keydown', ({ key, repeat, isComposing, defaultPrevented }) => {
    if (key === 'Escape' && !repeat && !isComposing && !defaultPrevented) client.closeNowView?.();
  });
}
