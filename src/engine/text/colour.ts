/** A colour as screens and texts write it: 0xbf4949, '0xbf4949', '#bf4949', 'bf4949' or any other that a browser reads. */
export type Colour = number | string;

export function cssColour(colour: Colour): string {
  if (typeof colour === 'number') return `#${colour.toString(16).padStart(6, '0')}`;
  if (/^[\da-f]{6}$/i.test(colour)) return `#${colour}`;
  // A number that was put into a text. Browsers ignore such a colour, and paint with the one before.
  if (/^\d{7,8}$/.test(colour)) return cssColour(Number(colour));
  return colour.startsWith('0x') || colour.startsWith('0X') ? `#${colour.slice(2).padStart(6, '0')}` : colour;
}

export function numberColour(colour: Colour): number {
  return typeof colour === 'number' ? colour : Number.parseInt(cssColour(colour).slice(1, 7), 16);
}
