/*
 * Gathers finished sheets, pictures, animations and other files into the tables of a resource
 * configuration. The add methods fill shared records, in which pictures and animations refer to
 * files by key. Beside them stands a list of which cache file belongs at which url, which the
 * configuration itself does not carry. A part of the tables can then be cut out with everything it
 * refers to, so all must have been added before that.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { AnimationEntry, FileEntry, PictureEntry, ResourceConfig } from '#engine/resource/config.ts';
import { digest, write } from '../files.ts';
import type { Planned } from './plan.ts';
import type { MadeSheet } from './sheet.ts';

/**
 * Groups are left out because the build adds them to the finished parts.
 */
export type Content = Omit<Required<ResourceConfig>, 'groups'>;
/** A file that is not an image, with its key in the configuration. */
export interface OtherFile extends FileEntry {
  key: string;
  content: string | Uint8Array;
}

/** What stands in `all` under these keys. */
const chosen = <Value>(all: Readonly<Record<string, Value>>, keys: readonly string[]): Record<string, Value> =>
  Object.fromEntries([...new Set(keys)].map((key) => [key, all[key]]));

/**
 * The first image has no number and the second gets 2: sheet `art/ui` gives `art/ui.webp`, then
 * `art/ui-2.webp`, with the keys `ui_webp` and `ui-2_webp`.
 */
const urlOf = (sheet: string, image: number) => `${sheet}${image ? `-${image + 1}` : ''}.webp`;
/** The file's name with its dot replaced, as the client knows it. */
const keyOf = (sheet: string, image: number) =>
  urlOf(sheet, image)
    .replace(/^art\//, '')
    .replace('.', '_');

/** All that was made, as the configuration lists it. */
export class Shelf implements Content {
  readonly files: Record<string, FileEntry> = {};
  readonly pictures: Record<string, PictureEntry> = {};
  readonly animations: Record<string, string> = {};
  /** For each file of the resource folder the one in the cache. */
  readonly copies: Record<string, string> = {};
  /**
   * Pictures that each animation shows. The configuration names only an animation's file, so
   * `part` finds them here.
   */
  private readonly shown = new Map<string, readonly string[]>();
  private readonly cache: string;

  constructor(cache: string) {
    this.cache = cache;
  }

  /**
   * `path` names the files for the client, `key` those in the cache, where images count from 0. A
   * scale of 1 is left out of the entry.
   */
  addSheet(path: string, key: string, { images }: MadeSheet, scale: number): void {
    for (let image = 0; image < images; image++) {
      const url = urlOf(path, image);
      this.copies[url] = `${key}-${image}.webp`;
      this.files[keyOf(path, image)] = { kind: 'image', url, ...(scale !== 1 && { scale }) };
    }
  }

  /**
   * `drawing` picks the spot in the sheet. It is taken out of the traits together with `waves`, so
   * neither reaches the configuration.
   */
  addPicture({ name, sheet, drawing, waves, ...traits }: Planned, { spots }: MadeSheet, cloth?: string): void {
    const { image, ...spot } = spots[drawing];
    this.pictures[name] = { file: keyOf(sheet, image), ...spot, ...traits, ...(cloth && { cloth }) };
  }

  /**
   * The cache file is named by its content, so equal contents share one file and an existing one
   * is not written again.
   */
  addFile({ key, content, ...entry }: OtherFile): void {
    const copy = `${digest(content)}${entry.url.slice(entry.url.lastIndexOf('.'))}`;
    if (!existsSync(join(this.cache, copy))) write(join(this.cache, copy), content);
    this.copies[entry.url] = copy;
    this.files[key] = entry;
  }

  /**
   * All entries go into one JSON file, and each animation's name leads to that file's key.
   */
  addAnimations(name: string, entries: ReadonlyMap<string, AnimationEntry>): void {
    const [key, url] = [`animations/${name}_json`, `art/animations/${name}.json`];
    this.addFile({ key, kind: 'json', url, content: JSON.stringify(Object.fromEntries(entries)) });
    for (const [animation, { pictures }] of entries) {
      this.animations[animation] = key;
      this.shown.set(animation, pictures);
    }
  }

  /** These pictures and animations with all that they need, and the fonts. */
  part(pictures: Content['pictures'], names: ReadonlySet<string>): Content {
    // Names that are no animation here drop out.
    const played = Object.keys(this.animations).filter((name) => names.has(name));
    const animations = chosen(this.animations, played);
    const shown = played.flatMap((name) => this.shown.get(name) ?? []);
    // Where both have a picture of the same name, the given one wins.
    const all = { ...chosen(this.pictures, shown), ...pictures };
    const fonts = Object.keys(this.files).filter((key) => this.files[key].kind === 'font');
    // Many pictures lie in one file; `chosen` removes the repeated keys.
    const files = [...fonts, ...Object.values(all).map(({ file }) => file), ...Object.values(animations)];
    return { files: chosen(this.files, files), pictures: all, animations };
  }

  /**
   * Hands out the records themselves, not copies, so later additions show in them too.
   */
  whole(): Content {
    const { files, pictures, animations } = this;
    return { files, pictures, animations };
  }
}
