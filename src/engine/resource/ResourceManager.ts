import { appLife } from '../device/appLife.ts';
import { Pictures } from './Pictures.ts';

/** Files, pictures, and named groups of them. */
export class ResourceManager extends Pictures {
  private readonly loads = new Map<string, Promise<void>>();

  /** Defines a group anew, from names of files, pictures and other groups. */
  createGroup(group: string, names: readonly string[]): void {
    this.catalog.createGroup(group, names);
  }

  /** Keys of the files of a group, for `unload`. */
  filesOf(group: string): string[] {
    return this.catalog.filesOf(group);
  }

  /** Loads what is not loaded yet. If a file fails, so does the result, after all others have arrived. */
  loadGroup(group: string): Promise<void> {
    const running = this.loads.get(group);
    if (running) return running;
    const load = this.run(group);
    this.loads.set(group, load);
    // Who listens to the events instead need not look at the promise.
    load.catch(() => undefined);
    return load;
  }

  /** Texts are measured with them, so they come before the first screen. For one that can't be had by then `late` is called. */
  async loadFonts(late: () => void): Promise<void> {
    const load = async (key: string) => {
      if (!(await this.load(key))) void this.loadUntilThere(key).then(late);
    };
    await Promise.all(this.catalog.keysOf('font').map(load));
  }

  unloadGroup(group: string): void {
    for (const key of this.filesOf(group)) this.unload(key, group);
  }

  private async run(group: string): Promise<void> {
    const asked = new Set<string>();
    const failed: string[] = [];
    let loaded = 0;
    const load = async (key: string) => {
      if ((await this.loadFile(key, undefined, group)) === undefined) failed.push(key);
      this.emit('groupProgress', { group, loaded: ++loaded, total: asked.size });
    };
    // Again until nothing is new: the group may be defined anew while it loads.
    for (;;) {
      const keys = this.filesOf(group).filter((key) => !asked.has(key));
      for (const key of keys) asked.add(key);
      // Also without files the events come after `loadGroup` has returned.
      await Promise.all(keys.map(load));
      if (keys.length === 0) break;
    }
    // Before the events, whose listeners may load the group again.
    this.loads.delete(group);
    if (failed.length === 0) return this.emit('groupComplete', { group });
    this.emit('groupError', { group, failed });
    throw new Error(`The resource group "${group}" lacks ${failed.join(', ')}`);
  }
}

export const resources = new ResourceManager();
appLife.on('online', () => resources.loader.outage.end());
