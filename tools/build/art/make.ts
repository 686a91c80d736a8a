import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { tidy } from '../cache.ts';
import { digest } from '../files.ts';
import { animationFiles } from './animations.ts';
import { clothOf } from './cloth.ts';
import { planOf } from './plan.ts';
import { runtimeFiles } from './runtimeFiles.ts';
import { type Content, Shelf } from './Shelf.ts';
import type { MadeSheet, Sheet } from './sheet.ts';
import { credits, figures, letters } from './texts.ts';
import { allWanted } from './wanted.ts';
import { makeSheets } from './workers.ts';

/** Names in the client's sources. */
export interface Demand {
  /** Names of pictures and animations that the start of the client shows. */
  start: readonly string[];
  /** All that is asked for anywhere. */
  all: readonly string[];
  /** For the pictures that a scene names, that scene. */
  scenes: Readonly<Record<string, string>>;
}
export interface Art {
  /** For each file of the resource folder the one in the cache. */
  copies: Record<string, string>;
  start: Content;
  game: Content;
}

/** Changes with everything that a sheet is made from. `tool` stands for the code that makes it. */
const keyOf = (sheet: Sheet, tool: string) =>
  digest(tool + JSON.stringify(sheet, (_, value) => (value instanceof Uint8Array ? digest(value) : value)));

const digestIn = (file: string) => file.split(/[-.]/)[0];

/** Makes the sheets that the cache does not hold yet. */
async function sheetsOf(cache: string, sheets: ReadonlyMap<string, Sheet>, tool: string) {
  const orders = [...sheets].map(([path, sheet]) => ({ path, folder: cache, key: keyOf(sheet, tool), sheet }));
  const fileOf = (key: string) => join(cache, `${key}.json`);
  const read = (key: string): MadeSheet => JSON.parse(readFileSync(fileOf(key), 'utf8'));
  const isThere = (key: string) =>
    existsSync(fileOf(key)) &&
    Array.from({ length: read(key).images }, (_, image) => join(cache, `${key}-${image}.webp`)).every(existsSync);
  await makeSheets(orders.filter(({ key }) => !isThere(key)));
  return orders.map(({ path, key, sheet: { scale } }) => {
    return { path, key, scale, made: read(key) };
  });
}

/** Makes everything, or takes it from the cache, and tells where it lies. */
export async function makeArt(cache: string, tool: string, demand: Demand): Promise<Art> {
  mkdirSync(cache, { recursive: true });
  const inStart = new Set([...demand.start, 'missing']);
  const wanted = allWanted(demand.all);
  const plan = planOf(wanted, ({ name, path }) => inStart.has(name) || path.startsWith('names/boot/'), demand.scenes);
  const sheets = await sheetsOf(cache, plan.sheets, tool);
  const made = new Map(sheets.map((sheet) => [sheet.path, sheet.made]));

  const [shelf, start] = [new Shelf(cache), new Shelf(cache)];
  for (const { path, key, scale, made } of sheets) shelf.addSheet(path, key, made, scale);
  const cloths = await Promise.all(
    plan.pictures.map(({ sheet, drawing, waves }) => {
      const spot = made.get(sheet)?.spots[drawing];
      return waves && spot && clothOf(cache, waves(), spot, plan.sheets.get(sheet)?.scale ?? 1);
    }),
  );
  for (const [i, picture] of plan.pictures.entries())
    shelf.addPicture(picture, made.get(picture.sheet) as MadeSheet, cloths[i]);
  for (const picture of plan.start) start.addPicture(picture, made.get(picture.sheet) as MadeSheet);
  for (const file of [...letters(), ...figures(), credits(), ...(await runtimeFiles())]) shelf.addFile(file);
  const pictures = new Set(Object.keys(shelf.pictures));
  for (const [name, entries] of animationFiles(demand.all, pictures)) shelf.addAnimations(name, entries);

  const { copies } = shelf;
  const used = new Set(Object.values(copies).map(digestIn));
  tidy(cache, (file) => used.has(digestIn(file)));
  return { copies, start: shelf.part(start.pictures, inStart), game: shelf.whole() };
}
