import english from '#resource/texts/boot.json' with { type: 'json' };
import { fillText } from '../fillText.ts';

const known: Readonly<Record<string, string>> = english;

/** The page speaks before any texts are loaded. Its settings may hold those of another language. */
export const tr = (wording: string, ...args: unknown[]): string =>
  fillText(globalThis._gameCfg_?.texts?.[wording] ?? known[wording] ?? wording, args);
