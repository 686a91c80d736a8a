import type { FileEntry } from '../resource/config.ts';
import type { Sound } from './Sound.ts';
import { silentSound } from './silent.ts';
import { streamedSound } from './streamed.ts';

/**
 * Makes a sound of a file. The code that decodes it is large and comes with the first sound, so that the login screen
 * need not wait for it.
 */
export async function readSound(response: Response, { url, streamed }: FileEntry): Promise<Sound> {
  if (typeof Audio === 'undefined') return silentSound();
  if (streamed) return streamedSound(await response.blob());
  const { howlerSound } = await import('./howler.ts');
  const [, format = 'mp3'] = /\.(\w+)(\?|$)/.exec(url) ?? [];
  return howlerSound(await response.blob(), format);
}
