import { clock } from '../clock.ts';
import { Emitter } from '../Emitter.ts';
import { Log } from '../Log.ts';
import type { TextureSource } from '../pixi.ts';
import type { MakeSound } from '../sound/Sound.ts';
import { Catalog } from './Catalog.ts';
import type { FileEntry, FileKind, ResourceConfig } from './config.ts';
import { closeContent, contents } from './contents.ts';
import { Loader, Refused } from './Loader.ts';
import { Sheet } from './Sheet.ts';

interface ResourceEvents {
  /** The key of a file, or the URL that was asked for. */
  itemError: { readonly source: string; readonly error: unknown };
  /** A file of a group has arrived, or was given up. */
  groupProgress: { readonly group: string; readonly loaded: number; readonly total: number };
  groupComplete: { readonly group: string };
  /** In the place of `groupComplete`: all others have arrived. */
  groupError: { readonly group: string; readonly failed: readonly string[] };
}

interface Item {
  /** Present while the file is loaded. */
  content?: unknown;
  /** Shared by all who ask meanwhile. */
  loading?: Promise<unknown> | undefined;
  /** The server could not be reached for it. */
  isLost?: boolean;
  /** Present while somebody waits until it can. */
  comeback?: Promise<void> | undefined;
  /** Stays when its image is unloaded. */
  sheet?: Sheet;
  /** Loaded groups that hold the file. */
  readonly groups: Set<string>;
  /** Present while it was only loaded for later: when it counts as last used. */
  usedLater?: number | undefined;
}

/** Tries after which a foreign URL that gets no answer, while others do, counts as one that does not exist. */
const mostTries = 3;
/** Milliseconds between two further tries for a file of the game: it may be blocked, or too large for a line that comes and goes. */
const rest = 15_000;

/** Loads files by their keys in the resource configurations, and anything else by its URL. */
export class Files extends Emitter<ResourceEvents> {
  readonly loader = new Loader();
  protected readonly catalog = new Catalog();
  protected readonly items = new Map<string, Item>();
  /** The images of all that is on the stage. The stage puts its answer here. */
  shown: () => ReadonlySet<TextureSource> = () => new Set();
  /** Present where the channel's runtime plays the sounds, and gets their files, too. */
  makeSound: MakeSound | undefined;
  /** Loads of all files but sounds. */
  private readonly visuals = new Map<Promise<unknown>, Item>();
  private isForLater = false;
  /** What the next file that is loaded for later counts as last used: the later its turn, the longer ago. */
  private nextUsed = Number.POSITIVE_INFINITY;

  /** `root` is the resource folder, with a slash at its end. */
  async loadConfig(url: string, root: string): Promise<void> {
    this.addConfig(await this.loader.loadJson(url), root);
  }

  addConfig(config: ResourceConfig, root = ''): void {
    this.catalog.add(config, root);
  }

  /** Whether a configuration names this file or picture. */
  knows(name: string): boolean {
    return this.catalog.keyOf(name) !== undefined;
  }

  /** What the configuration says of a file. */
  entryOf(key: string): FileEntry | undefined {
    return this.catalog.file(key);
  }

  /** Key of the file in which the animations of that name lie. */
  animationKey(name: string): string | undefined {
    return this.catalog.animation(name);
  }

  /** What is loaded under a name or URL: parsed JSON, a text, bytes, a `Sound`, a `Picture`. */
  get<Content>(source: string): Content | undefined {
    const content = this.items.get(this.keyOf(source))?.content;
    return (content instanceof Sheet ? content.picture(source, this.catalog.picture(source)) : content) as Content;
  }

  /** The contents of a file once it has arrived; absent if it can't be loaded. `kind` says what lies under a URL. */
  async load<Content>(source: string, kind: FileKind = 'image'): Promise<Content | undefined> {
    await this.loadFile(this.keyOf(source), kind);
    return this.get(source);
  }

  /** The same for what somebody sees or hears: it comes as soon as the server can be reached, however late that is. */
  async loadUntilThere<Content>(source: string, kind: FileKind = 'image'): Promise<Content | undefined> {
    const key = this.keyOf(source);
    await this.loadFile(key, kind);
    const item = this.items.get(key);
    if (item?.isLost) {
      item.comeback ??= this.askAgain(key, item, kind);
      await item.comeback;
    }
    return this.get(source);
  }

  private async askAgain(key: string, item: Item, kind: FileKind): Promise<void> {
    const { outage } = this.loader;
    const isOurs = this.catalog.file(key) !== undefined;
    for (let tries = 0; item.isLost && (isOurs || tries < mostTries); ) {
      if (tries >= mostTries) await new Promise<void>((resume) => clock.after(rest, resume));
      await outage.wait();
      const { answers } = outage;
      if (item.isLost) await (item.loading ?? this.begin(key, item, kind));
      if (outage.answers > answers) tries++;
    }
    item.comeback = undefined;
  }

  /** Begins to load what will soon be shown. It waits for no other file, and not until those before it are decoded. */
  async loadAhead(source: string): Promise<void> {
    const file = this.catalog.file(this.keyOf(source));
    if (!file) return;
    await this.loader.fetchAhead(this.loader.versionOf(file.url), {});
    await this.load(source);
  }

  /** What `ask` loads is for screens that nobody has opened yet, the likeliest first: the last of it goes first where memory is short. */
  forLater<Result>(ask: () => Result): Result {
    this.isForLater = true;
    this.nextUsed = Math.min(this.nextUsed, clock.now());
    try {
      return ask();
    } finally {
      this.isForLater = false;
    }
  }

  /** Whether something is on its way that changes what is drawn. */
  get isBusy(): boolean {
    return this.visuals.size > 0;
  }

  /** The same, unless all of it is only loaded for later. */
  get isAwaited(): boolean {
    const loads = [...this.visuals.values()];
    const isAllForLater = loads.length > 0 && loads.every(({ usedLater }) => usedLater !== undefined);
    return this.isBusy && !isAllForLater;
  }

  /** Waits until nothing is being loaded any more. */
  async idle(): Promise<void> {
    for (;;) {
      const loads = [...this.items.values()].flatMap(({ loading }) => loading ?? []);
      if (loads.length === 0) return;
      await Promise.all(loads);
    }
  }

  /**
   * Frees a file. With a group, only this group gives it up: it stays while another loaded group holds it. An image also
   * stays while one of its pictures is on the stage; a part that returns there with one has it loaded again.
   */
  unload(source: string, group?: string): void {
    const item = this.items.get(this.keyOf(source));
    if (!item) return;
    if (group === undefined) item.groups.clear();
    else item.groups.delete(group);
    const isShown = () => item.content instanceof Sheet && this.shown().has(item.content.source);
    if (item.groups.size === 0 && !isShown()) this.free(item);
  }

  /** A group gives up a file that may soon be wanted again: an image stays until others need the room. */
  release(source: string, group: string): void {
    const item = this.items.get(this.keyOf(source));
    if (item?.content instanceof Sheet) item.groups.delete(group);
    else this.unload(source, group);
  }

  protected free(item: Item): void {
    closeContent(item.content);
    item.content = undefined;
  }

  private keyOf(source: string): string {
    return this.catalog.keyOf(source) ?? source;
  }

  /** For a group, if one is given, which then holds the file. */
  protected loadFile(key: string, kind: FileKind = 'image', group?: string): Promise<unknown> {
    const item = this.items.get(key) ?? { groups: new Set() };
    this.items.set(key, item);
    if (group !== undefined) item.groups.add(group);
    if (!this.isForLater) item.usedLater = undefined;
    else if (item.content === undefined && !item.loading) item.usedLater ??= this.nextUsed--;
    if (item.content !== undefined) return Promise.resolve(item.content);
    return item.loading ?? this.begin(key, item, kind);
  }

  private begin(key: string, item: Item, kind: FileKind): Promise<unknown> {
    const file = this.catalog.file(key) ?? { kind, url: key };
    const loading = this.read(key, item, file).finally(() => this.visuals.delete(loading));
    if (file.kind !== 'sound') this.visuals.set(loading, item);
    item.loading = loading;
    return loading;
  }

  /** The graphics card lacks an image: it was freed, or went with a lost drawing context. */
  private reload(key: string, item: Item): void {
    item.content = undefined;
    void this.loadUntilThere(key);
  }

  private async read(key: string, item: Item, file: FileEntry): Promise<unknown> {
    if (file.ringOut)
      do await Promise.all(this.visuals.keys());
      while (this.isBusy);
    try {
      const made = file.kind === 'sound' ? this.makeSound?.(file) : undefined;
      item.content = await (made ??
        this.loader.load<unknown>(file.url, (response) => {
          if (file.kind !== 'image') return contents[file.kind](response, file);
          item.sheet ??= new Sheet(file.scale ?? 1, () => this.reload(key, item));
          return item.sheet.read(response);
        }));
      item.isLost = false;
    } catch (error) {
      if (!item.isLost) Log.error(`"${key}" could not be loaded:`, error);
      item.isLost = !(error instanceof Refused);
      this.emit('itemError', { source: key, error });
    }
    item.loading = undefined;
    return item.content;
  }
}
