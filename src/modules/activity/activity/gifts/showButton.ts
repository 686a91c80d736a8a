import type { BaseButton } from '#common/buttons/BaseButton.ts';
import { App } from '#framework/App.ts';

/** The button of a gift: its word, and whether the gift waits, cannot be had, or must be earned first. */
export function showButton(button: BaseButton, word: number, state: 'ready' | 'off' | 'earn'): void {
  button.label = App.tr(word);
  button.enabled = state !== 'off';
  button.dot = state === 'ready';
}
