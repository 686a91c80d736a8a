import { missingPicture, type PictureEntry } from './config.ts';
import { Memory } from './Memory.ts';
import type { Picture } from './Sheet.ts';

/** What is known of a picture before it is loaded, in the stage's units. */
interface Shape {
  readonly width: number;
  readonly height: number;
  readonly slice?: PictureEntry['slice'];
}

const isUrl = (name: string): boolean => /^(\w+:|\/)/.test(name);

/** Pictures by their names, or by the URL of an image. A name that leads nowhere gives the marked stand-in. */
export class Pictures extends Memory {
  /** Absent while its file is not loaded. */
  picture(name: string): Picture | undefined {
    const known = this.resolve(name);
    return known === undefined ? undefined : this.get(known);
  }

  /** Absent if there is no such picture. */
  async loadPicture(name: string): Promise<Picture | undefined> {
    const known = this.resolve(name);
    return known === undefined ? undefined : this.loadUntilThere(known);
  }

  /** What lies under a URL is known only once it is loaded. */
  shapeOf(name: string): Shape | undefined {
    const known = this.resolve(name);
    if (known === undefined) return undefined;
    const entry = this.catalog.picture(known);
    if (!entry) return this.get<Picture>(known)?.texture;
    const { trim, at, slice, file } = entry;
    const [, , width, height] = trim ?? at;
    const scale = this.catalog.file(file)?.scale ?? 1;
    return { width: width / scale, height: height / scale, slice };
  }

  private resolve(name: string): string | undefined {
    const key = this.catalog.keyOf(name);
    if (key === undefined ? isUrl(name) : this.catalog.file(key)?.kind === 'image') return name;
    this.catalog.report(name, 'No picture has this name:');
    return this.knows(missingPicture) ? missingPicture : undefined;
  }
}
