import { fillText } from '../fillText.ts';

/** The page speaks before any texts are loaded: its translations stand in its settings, by their Chinese wording. */
export const tr = (wording: string, ...args: unknown[]): string =>
  fillText(globalThis._gameCfg_?.texts?.[wording] ?? wording, args);
