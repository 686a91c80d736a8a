import { Log } from '../Log.ts';
import type { FileEntry, FileKind, PictureEntry, ResourceConfig } from './config.ts';

/** All that the configurations name. What a later one names again counts from then on. */
export class Catalog {
  private readonly files = new Map<string, FileEntry>();
  private readonly pictures = new Map<string, PictureEntry>();
  private readonly groups = new Map<string, readonly string[]>();
  private readonly animations = new Map<string, string>();
  private readonly reported = new Set<string>();

  /** `root` is the resource folder, with a slash at its end. */
  add(config: ResourceConfig, root = ''): void {
    for (const [key, file] of Object.entries(config.files)) this.files.set(key, { ...file, url: root + file.url });
    for (const [name, picture] of Object.entries(config.pictures)) this.pictures.set(name, picture);
    for (const [name, keys] of Object.entries(config.groups)) this.groups.set(name, keys);
    for (const [name, key] of Object.entries(config.animations ?? {})) this.animations.set(name, key);
  }

  /** Key of the file in which the animations of that name lie. */
  animation(name: string): string | undefined {
    return this.animations.get(name);
  }

  file(key: string): FileEntry | undefined {
    return this.files.get(key);
  }

  picture(name: string): PictureEntry | undefined {
    return this.pictures.get(name);
  }

  /** Key of the file that holds a picture, or of the file itself. */
  keyOf(name: string): string | undefined {
    return this.pictures.get(name)?.file ?? (this.files.has(name) ? name : undefined);
  }

  /** All files of a kind. */
  keysOf(kind: FileKind): string[] {
    return [...this.files].filter(([, file]) => file.kind === kind).map(([key]) => key);
  }

  /** Defines a group anew. Names of other groups stand for what these hold now. */
  createGroup(name: string, names: readonly string[]): void {
    const members = names.flatMap((member) => (this.keyOf(member) ? member : (this.groups.get(member) ?? member)));
    this.groups.set(name, members);
  }

  /** Keys of the files of a group, each once. */
  filesOf(group: string): string[] {
    const members = this.groups.get(group);
    if (!members) this.report(group, 'No resource group has this name:');
    const keys = new Set<string>();
    for (const member of members ?? []) {
      const key = this.keyOf(member);
      if (key) keys.add(key);
      else this.report(member, `The resource group "${group}" names what does not exist:`);
    }
    return [...keys];
  }

  /** Says once that a name leads nowhere. */
  report(name: string, message: string): void {
    if (this.reported.has(name)) return;
    this.reported.add(name);
    Log.warn(message, name);
  }
}
