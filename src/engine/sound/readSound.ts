import type { FileEntry } from '../resource/config.ts';
import { decodedSound } from './decoded.ts';
import type { Sound } from './Sound.ts';
import { silentSound } from './silent.ts';
import { streamedSound } from './streamed.ts';

/** Makes a sound of a file. */
export async function readSound(response: Response, { ringOut }: FileEntry): Promise<Sound> {
  if (typeof AudioContext === 'undefined') return silentSound();
  return ringOut ? streamedSound(await response.blob(), ringOut) : decodedSound(await response.arrayBuffer());
}
