/** How much a player loads on a phone's line, and how long he waits for the login screen and for his city. */
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { loadTables } from '#resource/tables/load.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { serve } from '#server/serve.ts';
import { clientFiles, scriptAlone } from '../build/client.ts';
import { fewTextures, launchChromium, windowOf } from '../player.ts';
import { root } from '../prepare.mjs';
import { type Measure, middle } from './kit/Figure.ts';

/**
 * Serves the built client from a local game server and visits it with a new browser over a slowed
 * line. Each run makes two visits in one browser context, then has a bare page load the same
 * pictures in contexts of their own, which gives the waits something to be divided by. The script
 * in the page notes the times and leaves them in a global, which `visit` polls for. The size of
 * the first scripts is no matter of the browser: it is computed from the built files.
 */
const runs = 3;
/** 10 Mbit/s and 80 ms. */
const line = { offline: false, latency: 80, downloadThroughput: 1_250_000, uploadThroughput: 1_250_000 };
/** Milliseconds that the player takes to log in. */
const typing = 5000;

interface Fetched {
  readonly name: string;
  readonly transferSize: number;
  readonly startTime: number;
  readonly responseEnd: number;
}

/**
 * Made in the page and handed over as JSON, so it can hold only plain data. Both times are in
 * milliseconds.
 */
interface Visit {
  /** When the player could log in, and how long he waited after he had entered. */
  readonly login: number;
  readonly enter: number;
  readonly fetched: readonly Fetched[];
}

/** Runs in the page, from its first moment on. */
const player = `(async () => {
  performance.setResourceTimingBufferSize(2000);
  while (!document.getElementById('loginDialog')?.checkVisibility()) await new Promise(requestAnimationFrame);
  const login = performance.now();
  await Promise.all([import('/scene.js'), new Promise((done) => setTimeout(done, ${typing}))]);
  const enter = await enterCity(() => loginUserAccount('mid', 'secret'));
  const entries = ['navigation', 'resource'].flatMap((type) => performance.getEntriesByType(type));
  visit = { login, enter, fetched: entries.map((entry) => entry.toJSON()) };
})()`;

/** A browser that has never been there. A small window: filling pixels is the graphics card's work. */
const newcomer = (browser: Browser) => browser.newContext(windowOf(320, 569));

/**
 * The order matters: the line is slowed and the script installed before the page is opened, so
 * that even the first request is slow and the script runs before those of the page.
 */
async function open(context: BrowserContext, url: string, script = ''): Promise<Page> {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', line);
  await page.addInitScript(fewTextures + script);
  await page.goto(url);
  return page;
}

async function visit(context: BrowserContext, url: string): Promise<Visit> {
  const page = await open(context, url, player);
  // The global appears only when the city is complete, so its presence is the sign that all is
  // noted. The time limit covers the slow line and the typing as well.
  const told = await page.waitForFunction<Visit>('globalThis.visit', undefined, { timeout: 120_000, polling: 200 });
  const result = await told.jsonValue();
  await page.close();
  return result;
}

/** When a bare page began to load these pictures, and when it had shown them. */
async function bare(browser: Browser, url: string, pictures: readonly string[]): Promise<[from: number, to: number]> {
  // A context of its own has an empty cache, so the pictures really come over the line.
  const context = await newcomer(browser);
  const page = await open(context, `${url}bare.html`);
  const times = await page.evaluate<[number, number]>(`show(${JSON.stringify(pictures)})`);
  await context.close();
  return times;
}

/**
 * Sound is left out, and a file taken from the cache adds nothing, as its transfer size is 0.
 * These are units of 1000 bytes, unlike those of `scriptBefore`.
 */
const kilobytes = (files: readonly Fetched[]): number =>
  files.filter(({ name }) => !name.includes('.mp3')).reduce((sum, file) => sum + file.transferSize, 0) / 1000;

async function run(browser: Browser, url: string) {
  const context = await newcomer(browser);
  const first = await visit(context, url);
  // The same context keeps its cache, which makes this the visit of somebody who has been there
  // before.
  const second = await visit(context, url);
  await context.close();
  const pictures = first.fetched.map(({ name }) => name).filter((name) => name.includes('.webp'));
  // These pictures belong to the wait for the login screen, so they are kept out of the bare page
  // that the wait for the city is compared with.
  const isOfLogin = (name: string) => /\/(start|login|logo)\.webp/.test(name);
  const [, picture] = await bare(browser, url, ['resource/art/scene/login.webp']);
  const [from, to] = await bare(
    browser,
    url,
    pictures.filter((name) => !isOfLogin(name)),
  );
  // Only what had fully arrived counts for the login screen: if that shows at 2000 ms, a file that
  // ended at 1900 is in, one that ended at 2100 is not. What loads while the player types counts
  // for the city, though `enter` begins after the typing.
  return {
    untilLogin: kilobytes(first.fetched.filter(({ responseEnd }) => responseEnd <= first.login)),
    untilCity: kilobytes(first.fetched),
    again: kilobytes(second.fetched),
    login: first.login,
    loginRatio: first.login / picture,
    enter: first.enter,
    enterAgain: second.enter,
    enterRatio: first.enter / (to - from),
  };
}

/** Kilobytes of the page and the scripts that it names, gzipped. */
function scriptBefore(files: Readonly<Record<string, string>>): number {
  const page = files['index.html'] ?? '';
  // Takes the paths from the preload links of the page, so the sum follows whatever the build
  // names there. Each file is gzipped by itself, as it would be sent.
  const paths = [...page.matchAll(/modulepreload" href="([^"]+)"/g)].map(([, path = '']) => path);
  const sizes = [page, ...paths.map((path) => files[path] ?? '')].map((text) => gzipSync(text).length);
  return sizes.reduce((sum, size) => sum + size, 0) / 1024;
}

export const measure: Measure = async () => {
  const folder = join(root, 'tools/bench/start');
  // Two builds: the plain one is weighed as players get it, the other also holds the `scene.js`
  // that the script in the page imports.
  const [plain, client, script] = await Promise.all([
    clientFiles({ development: false }),
    clientFiles({ development: false, tools: { scene: join(folder, 'scene.ts') } }),
    scriptAlone('bare', join(folder, 'bare.ts')),
  ]);
  const page = '<!doctype html><title>Bare</title><body><script type="module" src="bare.js"></script>';
  const server = await serve(new GameServer({ tables: await loadTables() }), {
    client: { ...client, ...script, 'bare.html': page },
  });
  const browser = await launchChromium();
  try {
    const all: Awaited<ReturnType<typeof run>>[] = [];
    // One after the other, so that runs do not compete for the processor and the network.
    for (let times = 0; times < runs; times++) all.push(await run(browser, server.url));
    // Each figure gets its own middle, so the figures reported together may stem from different
    // runs.
    const of = (what: keyof (typeof all)[number]) => middle(all.map((figures) => figures[what]));
    return [
      { what: 'script before the login screen, gzipped', value: scriptBefore(plain), unit: 'KB', aim: 260 },
      { what: 'sent until the login screen', value: of('untilLogin'), unit: 'KB', aim: 330 },
      { what: 'sent until the city, without sound', value: of('untilCity'), unit: 'KB', aim: 4450 },
      { what: 'sent at a second visit, without sound', value: of('again'), unit: 'KB', aim: 50 },
      { what: 'wait for the login screen', value: of('login'), unit: 'ms' },
      { what: '… by a bare page’s first picture', value: of('loginRatio'), unit: 'times', aim: 1.5 },
      { what: 'wait from "enter" to the complete city', value: of('enter'), unit: 'ms' },
      { what: '… by a bare page that loads and shows its pictures', value: of('enterRatio'), unit: 'times', aim: 0.33 },
      { what: '… at a second visit', value: of('enterAgain'), unit: 'ms' },
    ];
  } finally {
    // Also reached when a run fails, so that neither browser nor server stays behind.
    await browser.close();
    server.close();
  }
};
