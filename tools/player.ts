import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import { loadTables } from '#resource/tables/load.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { type Served, serve } from '#server/serve.ts';
import { clientFiles } from './build/client.ts';
import { startChromium } from './prepare.mjs';

/** Milliseconds. On a busy machine without a graphics card everything takes its time. */
const patience = 30_000;

/** Nothing that Chromium does for its own sake. */
const quiet = ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'];

export const launchChromium = async (): Promise<Browser> =>
  (await startChromium([...quiet, '--js-flags=--expose-gc'])).browser;

/** Screens fill a phone's window; on a desktop they keep their width. Nobody holds a phone as wide as it is high. */
export function windowOf(width: number, height: number): BrowserContextOptions {
  const userAgent = 'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 Chrome/130.0.0.0 Mobile Safari/537.36';
  return { viewport: { width, height }, ...(width <= 0.8 * height && { userAgent, hasTouch: true }) };
}

/** For windows that are looked at, not measured: without a graphics card they draw twice as fast with few textures at once. */
export const fewTextures = `{
  const { prototype } = WebGL2RenderingContext;
  const { getParameter } = prototype;
  prototype.getParameter = function (name) {
    return name === this.MAX_TEXTURE_IMAGE_UNITS ? 8 : getParameter.call(this, name);
  };
}`;

/** The real client in a browser, and the local game server with it. */
export class Player {
  private constructor(
    readonly server: GameServer,
    readonly served: Served,
    readonly browser: Browser,
  ) {}

  /** `tools` are scripts that pages may load into the client: those of the development build, made from the sources. */
  static async start(tools: Readonly<Record<string, string>> = {}): Promise<Player> {
    const [tables, client] = await Promise.all([loadTables(), clientFiles({ development: true, tools })]);
    const server = new GameServer({ tables });
    const served = await serve(server, { client });
    try {
      return new Player(server, served, await launchChromium());
    } catch (error) {
      served.close();
      throw error;
    }
  }

  /** A window of its own, with the login dialog in it. `script` runs there before anything else. */
  async open(
    [width, height]: readonly [number, number] = [640, 1138],
    script = '',
    url = this.served.url,
  ): Promise<Page> {
    const context = await this.browser.newContext(windowOf(width, height));
    context.setDefaultTimeout(patience);
    const page = await context.newPage();
    await page.addInitScript(script);
    await page.goto(url);
    await page.waitForSelector('#loginDialog', { state: 'visible' });
    return page;
  }

  /** Logs in there and waits until the lord stands in his city. */
  async enter(page: Page, account: string): Promise<void> {
    await page.evaluate(`loginUserAccount(${JSON.stringify(account)}, 'secret')`);
    await page.evaluate('game.enter()');
  }

  async close(): Promise<void> {
    await this.browser.close();
    this.served.close();
  }
}
