import { readSound } from '../sound/readSound.ts';
import type { FileEntry, FileKind } from './config.ts';
import { readFont } from './fonts.ts';

type Read = (response: Response, file: FileEntry) => Promise<unknown>;

/** What the files hold, by their kind. Images are read by their `Sheet`. */
export const contents: Readonly<Record<Exclude<FileKind, 'image'>, Read>> = {
  json: (response) => response.json(),
  text: (response) => response.text(),
  binary: async (response) => new Uint8Array(await response.arrayBuffer()),
  sound: readSound,
  font: readFont,
};

/** Frees what the garbage collector does not see: images, sounds and fonts have a `close`. */
export function closeContent(content: unknown): void {
  const close = (content as { close?: unknown } | undefined)?.close;
  if (typeof close === 'function') close.call(content);
}
