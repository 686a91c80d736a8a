import { readFileSync } from 'node:fs';
import { fontNames } from '#resource/art/names/fonts.ts';
import { figureMeasures } from '#resource/art/src/ui/figures.ts';
import type { OtherFile } from './Shelf.ts';

const read = (file: string) => readFileSync(new URL(`../../../resource/art/${file}`, import.meta.url));

/** The client's own letters, 70 KB. Chinese ones come in small files when they are needed: see `../hanFont.ts`. */
const families = {
  'alegreya-sans-700': 'Alegreya Sans',
  'alegreya-sans-800': 'Alegreya Sans',
  'philosopher-700': 'Philosopher',
};
export const letters = (): OtherFile[] =>
  Object.entries(families).map(([name, family]) => {
    const url = `fonts/${name}.woff2`;
    return { key: `${name}_woff2`, kind: 'font', url, family, weight: name.slice(-3), content: read(url) };
  });

/** Measures of the bitmap fonts, in the stage's units. The picture of `js_font_fnt` is `js_font_png`. */
export const figures = (): OtherFile[] =>
  Object.entries(fontNames).map(([key, style]) => {
    const name = key.replace(/_fnt$/, '');
    return { key, kind: 'text', url: `art/fonts/${name}.fnt`, content: figureMeasures(style, `${name}_png.webp`) };
  });

/** What the makers of fonts and icons ask for: their names, and their licences in full. */
export const credits = (): OtherFile => ({
  key: 'credits_txt',
  kind: 'text',
  url: 'credits.txt',
  content: ['credits.txt', 'fonts/OFL.txt', 'data/emoji.LICENSE.txt'].map((file) => read(file).toString()).join('\n\n'),
});
