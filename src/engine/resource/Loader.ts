import { clock } from '../clock.ts';
import { Outage } from './Outage.ts';
import { Stalled, watched } from './watched.ts';

/** Pauses before a load is tried again: a phone that changes its network loses a request now and then. */
const pauses = [300, 1500];

/** The server has answered that it will not give the file. Asking again does not help. */
export class Refused extends Error {}

const pathOf = (url: string): string => url.replace(/\?.*/, '');

/** Loads files, a limited number of them at a time, the others in the order in which they were asked for. */
export class Loader {
  limit = 10;
  /** How files are fetched. Tests and shells put their own in its place. */
  fetch: (url: string, options?: RequestInit) => Promise<Response> = (url, options) => fetch(url, options);
  /** The address under which a URL is really fetched, such as one with a version. */
  versionOf: (url: string) => string = (url) => url;

  /** Where files wait while the server can't be reached. */
  readonly outage = new Outage();

  private loading = 0;
  private readonly waiting: (() => void)[] = [];
  /** Paths of all files that were asked for. */
  private readonly asked = new Set<string>();
  /** Files that were fetched before anybody needed them, by their paths. Nothing where that has failed. */
  private readonly ahead = new Map<string, Promise<Blob | undefined>>();
  /** What `readAhead` has read, by paths. */
  private readonly read = new Map<string, unknown>();

  /** Fetches a file that will soon be loaded. The first load of its path takes it, whatever its query. Never rejects. */
  async fetchAhead(url: string, options: RequestInit): Promise<Response | undefined> {
    const path = pathOf(url);
    if (this.asked.has(path)) return undefined;
    this.asked.add(path);
    const file = watched(
      (signal) => this.fetch(url, { ...options, signal }),
      async (response) => (response.ok ? response.blob() : undefined),
    ).catch(() => undefined);
    this.ahead.set(path, file);
    const content = await file;
    return content && new Response(content);
  }

  /** The same for a file that is read as JSON at once, and not again for `loadJson`. */
  async readAhead<Content>(url: string, options: RequestInit): Promise<Content | undefined> {
    const path = pathOf(url);
    const response = await this.fetchAhead(url, options);
    const content: Content | undefined = await response?.json().catch(() => undefined);
    // Unless somebody could not wait for it.
    if (content !== undefined && this.ahead.delete(path)) this.read.set(path, content);
    return content;
  }

  async loadJson<Content>(url: string): Promise<Content> {
    const path = pathOf(url);
    const content = this.read.get(path);
    this.read.delete(path);
    return (content ?? (await this.load(url, (response) => response.json()))) as Content;
  }

  async load<Content>(url: string, read: (response: Response) => Promise<Content>): Promise<Content> {
    this.asked.add(pathOf(url));
    const ahead = this.takeAhead(url);
    // Before it takes a place, which a file could use that nobody fetches yet.
    const content = ahead && (await ahead);
    if (this.loading < this.limit) this.loading++;
    else await new Promise<void>((start) => this.waiting.push(start));
    try {
      return await this.persist(url, read, content);
    } finally {
      // The place goes straight to the next one, or somebody new could take it as well.
      const next = this.waiting.shift();
      if (next) next();
      else this.loading--;
    }
  }

  private takeAhead(url: string): Promise<Blob | undefined> | undefined {
    const ahead = this.ahead.get(pathOf(url));
    this.ahead.delete(pathOf(url));
    return ahead;
  }

  private async persist<Content>(
    url: string,
    read: (response: Response) => Promise<Content>,
    ahead: Blob | undefined,
  ): Promise<Content> {
    for (let attempt = 0; ; attempt++) {
      try {
        if (ahead && attempt === 0) return await read(new Response(ahead));
        const file = await watched(
          (signal) => this.fetch(this.versionOf(url), { signal }),
          (response) => {
            if (response.ok) return read(response);
            const refused = response.status >= 400 && response.status < 500;
            throw new (refused ? Refused : Error)(`The server answered ${response.status}`);
          },
        );
        this.outage.answered();
        return file;
      } catch (error) {
        if (error instanceof Refused) this.outage.answered();
        const pause = pauses[attempt];
        if (pause === undefined || error instanceof Refused || error instanceof Stalled) throw error;
        await new Promise<void>((resume) => clock.after(pause, resume));
      }
    }
  }
}
