import type { Colour } from '../../../engine/text/colour.ts';
import type { TextRun } from '../../../engine/text/TextRun.ts';

/** Of a name: none for the colour of its quality, true (or 1) for cream, or any other colour. */
export type NameColour = Colour | boolean | undefined;

const cream = '0xfff0c8';

/** Of qualities 0 to 7. Names have a dark line round their letters, so light ones can be read on any ground. */
const ofQuality = [cream, '0xfbf5e6', '0xb7ec8f', '0xa5dcff', '0xe3bdff', '0xffe27a', '0xffc183', '0xffa899'] as const;

export function nameColour(colour: NameColour, quality = 0): Colour {
  if (!colour) return ofQuality[quality] ?? cream;
  return colour === true || colour === 1 ? cream : colour;
}

export const colouredName = (name: string, quality: number | undefined, colour?: NameColour): readonly TextRun[] => [
  { text: name, colour: nameColour(colour, quality) },
];
