/** How much a player loads before the login screen shows, and how long he waits for it and for the first scene. */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { loadTables } from '#resource/tables/load.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { serve } from '#server/serve.ts';
import { clientFiles, scriptAlone } from '../build/client.ts';
import { launchChromium, windowOf } from '../player.ts';
import { root } from '../prepare.mjs';

export interface StartFigures {
  /** Kilobytes of script before the login screen, gzipped: the page's own and what it loads. */
  readonly script: number;
  /** Milliseconds until an empty page with the same drawing library shows its first picture. */
  readonly empty: number;
  /** Until the player can log in, and until his city stands there, without the time that he takes in between. */
  readonly login: number;
  readonly scene: number;
}

const runs = 5;
const middle = (values: readonly number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

/** Runs in the page, from its first moment on. Nobody logs in faster than in this time, which does not count. */
const player = `(async () => {
  const frame = () => new Promise(requestAnimationFrame);
  while (!document.getElementById('loginDialog')?.checkVisibility()) await frame();
  const login = performance.now();
  await new Promise((done) => setTimeout(done, 1500));
  const entered = performance.now();
  loginUserAccount('new' + Math.random(), 'secret');
  await import('/scene.js');
  drawn = [login, login + (await sceneDrawn()) - entered];
})()`;

/** What a page that was never visited tells in \`drawn\`. A small window: filling pixels is the graphics card's work. */
async function visit<Result>(browser: Browser, url: string, script = ''): Promise<Result> {
  const context = await browser.newContext(windowOf(320, 569));
  const page = await context.newPage();
  await page.addInitScript(script);
  await page.goto(url);
  const drawn = await page.waitForFunction<Result>('globalThis.drawn', undefined, { timeout: 60_000 });
  const result = await drawn.jsonValue();
  await context.close();
  return result;
}

/** Those that the page names, with all that they load. */
function scriptBefore(files: Readonly<Record<string, string>>): number {
  const page = files['index.html'] ?? '';
  const paths = [...page.matchAll(/modulepreload" href="([^"]+)"/g)].map(([, path = '']) => path);
  const sizes = [page, ...paths.map((path) => files[path] ?? '')].map((text) => gzipSync(text).length);
  return sizes.reduce((sum, size) => sum + size, 0) / 1024;
}

export async function measureStart(): Promise<StartFigures> {
  const folder = join(root, 'tools/bench/start');
  const [plain, client, empty] = await Promise.all([
    clientFiles({ development: false }),
    clientFiles({ development: false, tools: { scene: join(folder, 'scene.ts') } }),
    scriptAlone('empty', join(folder, 'empty.ts')),
  ]);
  const page = '<!doctype html><title>Empty</title><body><script type="module" src="empty.js"></script>';
  const server = await serve(new GameServer({ tables: await loadTables() }), {
    client: { ...client, ...empty, 'empty.html': page },
  });
  const browser = await launchChromium();
  try {
    const times: { empty: number; login: number; scene: number }[] = [];
    for (let run = 0; run < runs; run++) {
      const empty = await visit<number>(browser, `${server.url}empty.html`);
      const [login, scene] = await visit<[number, number]>(browser, server.url, player);
      times.push({ empty, login, scene });
    }
    const of = (what: 'empty' | 'login' | 'scene') => middle(times.map((time) => time[what]));
    return { script: scriptBefore(plain), empty: of('empty'), login: of('login'), scene: of('scene') };
  } finally {
    await browser.close();
    server.close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) console.table(await measureStart());
