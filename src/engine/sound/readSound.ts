import type { FileEntry } from '../resource/config.ts';
import { decodedSound } from './decoded.ts';
import type { Sound } from './Sound.ts';
import { streamedSound } from './streamed.ts';

/** Where there is no audio, such as in tests. */
const silence: Sound = { play: () => ({ fade() {}, stop() {} }), close() {} };

/** Makes a sound of a file. */
export async function readSound(response: Response, { ringOut }: FileEntry): Promise<Sound> {
  if (typeof AudioContext === 'undefined') return silence;
  return ringOut ? streamedSound(await response.blob(), ringOut) : decodedSound(await response.arrayBuffer());
}
