/** What dragging and zooming the home city costs on the main thread, beside the bare drawing library. */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { serveFolders } from '../gallery/serve.ts';
import { findChromium, root } from '../prepare.mjs';
import type { CityFigures } from './city/page.ts';

/** In Chromium, on a window of a phone's size. Needs the resources that `npm run build` makes. */
export async function measureCity(): Promise<CityFigures> {
  const page = join(root, 'build/bench-page');
  await build({
    root: join(root, 'tools/bench/city'),
    logLevel: 'error',
    configFile: false,
    build: { outDir: page, emptyOutDir: true, target: 'es2023' },
  });
  const server = await serveFolders({ '/resource/': join(root, 'build/resource'), '/': page });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'],
  });
  try {
    const tab = await browser.newPage({ viewport: { width: 640, height: 1138 } });
    await tab.goto(server.url);
    await tab.waitForFunction('globalThis.gallery');
    await tab.evaluate('gallery.show("city")');
    return await tab.evaluate('measureCity()');
  } finally {
    await browser.close();
    server.close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const { drag, zoom, sprites } = await measureCity();
  const row = ({ client, bare }: typeof drag) => ({ client, bare, ratio: client / bare });
  console.log(`${sprites} sprites; milliseconds a frame`);
  console.table({ drag: row(drag), zoom: row(zoom) });
}
