import { forgetWidths } from '../text/measure.ts';
import type { FileEntry } from './config.ts';

/** Makes a font known to the page. Without a page there is nothing to draw with it. */
export async function readFont(response: Response, { url, family = url, weight = 'normal' }: FileEntry) {
  if (typeof FontFace === 'undefined') return { close: () => undefined };
  const face = await new FontFace(family, await response.arrayBuffer(), { weight }).load();
  document.fonts.add(face);
  forgetWidths();
  return { close: () => document.fonts.delete(face) };
}
