import type { Colour } from '#engine/text/colour.ts';
import type { TextRun } from '#engine/text/TextRun.ts';

/** How a name is coloured: absent for the colour of its quality, true (or 1) for a plain one, or any other colour. */
export type NameColour = Colour | boolean | undefined;

/** Plain, then those of qualities 1 to 7. */
const light = ['0xfff0c8', '0xfbf5e6', '0xb7ec8f', '0xa5dcff', '0xe3bdff', '0xffe27a', '0xffc183', '0xffa899'] as const;
const dark = ['0x3d2213', '0x3d2213', '0x2c6b24', '0x1b588f', '0x6d35a0', '0x835600', '0xa3430a', '0xa82218'] as const;

/** Cream, as screens ask for it by its number. */
const cream: readonly unknown[] = [true, 1, light[0], 0xfff0c8];

export function nameColour(colour: NameColour, quality = 0, isOnSilk = false): Colour {
  const colours = isOnSilk ? dark : light;
  if (!colour) return colours[quality] ?? colours[0];
  const asked = typeof colour === 'string' ? colour.toLowerCase() : colour;
  return cream.includes(asked) ? colours[0] : (colour as Colour);
}

export const colouredName = (name: string, quality: number | undefined, colour?: NameColour): readonly TextRun[] => [
  { text: name, colour: nameColour(colour, quality) },
];
