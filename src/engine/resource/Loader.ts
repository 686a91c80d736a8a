import { clock } from '../clock.ts';

/** Pauses before a load is tried again: a phone that changes its network loses a request now and then. */
const pauses = [300, 1500];

/** The server has answered that it will not give the file. Asking again does not help. */
class Refused extends Error {}

/** Loads files, a limited number of them at a time, the others in the order in which they were asked for. */
export class Loader {
  limit = 10;
  /** How files are fetched. Tests and shells put their own in its place. */
  fetch: (url: string) => Promise<Response> = (url) => fetch(url);
  /** The address under which a URL is really fetched, such as one with a version. */
  versionOf: (url: string) => string = (url) => url;

  private loading = 0;
  private readonly waiting: (() => void)[] = [];

  async load<Content>(url: string, read: (response: Response) => Promise<Content>): Promise<Content> {
    if (this.loading < this.limit) this.loading++;
    else await new Promise<void>((start) => this.waiting.push(start));
    try {
      return await this.persist(url, read);
    } finally {
      // The place goes straight to the next one, or somebody new could take it as well.
      const next = this.waiting.shift();
      if (next) next();
      else this.loading--;
    }
  }

  private async persist<Content>(url: string, read: (response: Response) => Promise<Content>): Promise<Content> {
    for (let attempt = 0; ; attempt++) {
      try {
        const response = await this.fetch(this.versionOf(url));
        if (response.ok) return await read(response);
        const refused = response.status >= 400 && response.status < 500;
        throw new (refused ? Refused : Error)(`The server answered ${response.status}`);
      } catch (error) {
        const pause = pauses[attempt];
        if (pause === undefined || error instanceof Refused) throw error;
        await new Promise<void>((resume) => clock.after(pause, resume));
      }
    }
  }
}
