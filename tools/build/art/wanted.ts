import { namedPictures, pictureNamed } from '#resource/art/names/all.ts';
import { fontNames } from '#resource/art/names/fonts.ts';
import { lit } from '#resource/art/scripts/parts.ts';
import { type Picture, type Point, sizeOf } from '#resource/art/src/core.ts';
import { lights } from '#resource/art/src/effects/soft.ts';
import { things } from '#resource/art/src/effects/solid.ts';
import { allPictures } from '#resource/art/src/pictures.ts';
import type { Pixels } from './pixels.ts';

/** A picture that the client may ask for. */
export interface Wanted extends Omit<Picture, 'draw'> {
  /** Its table or folder and its name, which decide where it lies. */
  path: string;
  draw: () => string | Pixels;
}

const listed = (table: string, pictures: readonly Picture[]): Wanted[] =>
  pictures.map((picture) => ({ ...picture, path: table + picture.name }));

/** Fonts are measured from the picture's corner, and lie beside the file with the measures. */
const fontSheets = (pictures: readonly Picture[]): Wanted[] =>
  pictures.map((picture) => {
    const name = picture.name.replace(/_fnt$/, '_png');
    return { ...picture, name, path: `fonts/${name}` };
  });

/** `asked`: names that the client asks for. Some are made of fixed words and ids, beyond those that the kit lists. */
export function allWanted(asked: readonly string[]): Wanted[] {
  const { fonts, ...tables } = namedPictures();
  const all = [
    ...listed('', allPictures()),
    ...Object.entries(tables).flatMap(([table, pictures]) => listed(`names/${table}/`, pictures)),
    ...fontSheets(fonts),
    ...Object.entries(lights).map(([name, [size, light]]): Wanted => {
      return { name: `part/${name}`, path: `lights/${name}`, draw: () => lit(size, light) };
    }),
    ...Object.entries(things).map(([name, draw]): Wanted => ({ name: `part/${name}`, path: `matter/${name}`, draw })),
  ];
  const names = all.map(({ name }) => name);
  const known = new Set([...names, ...Object.keys(fontNames)]);
  const doubles = names.filter((name, i) => names.indexOf(name) !== i);
  if (doubles.length) throw new Error(`Pictures with two entries: ${doubles.join(', ')}`);
  const others = [...new Set(asked)].filter((name) => !known.has(name)).flatMap((name) => pictureNamed(name) ?? []);
  return [...all, ...listed('names/patterns/', others)];
}

export const sizeIn = (source: string | Pixels): Point =>
  typeof source === 'string' ? sizeOf(source) : [source.width, source.height];
