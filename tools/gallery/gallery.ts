/**
 * Draws layouts to PNG files at their real size: `npm run gallery -- ListSampleSkin ShopSampleSkin`. Without names: all
 * samples. `--height 1385` and `--width 900` change the stage, `--to FOLDER` the place, `--sheet` adds one picture of all.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { build } from 'vite';
import { findChromium, root } from '../prepare.mjs';
import { serveFolders } from './serve.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    width: { type: 'string', default: '640' },
    height: { type: 'string', default: '1138' },
    to: { type: 'string', default: join(root, 'build/gallery') },
    sheet: { type: 'boolean', default: false },
  },
});
const viewport = { width: Number(values.width), height: Number(values.height) };

const page = join(root, 'build/gallery-page');
await build({
  root: join(root, 'tools/gallery'),
  logLevel: 'warn',
  configFile: false,
  build: { outDir: page, emptyOutDir: true, minify: false, target: 'es2023' },
});
const server = await serveFolders({ '/resource/': join(root, 'build/resource'), '/': page });
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'],
});
try {
  const tab = await browser.newPage({ viewport });
  tab.on('console', (message) => ['error', 'warning'].includes(message.type()) && console.log(message.text()));
  tab.on('pageerror', (error) => console.log(error.message));
  await tab.goto(server.url);
  await tab.waitForFunction('globalThis.gallery');
  const names = positionals.length > 0 ? positionals : await tab.evaluate<string[]>('gallery.names');
  await mkdir(values.to, { recursive: true });
  const shots: Buffer[] = [];
  for (const name of names) {
    await tab.evaluate(`gallery.show(${JSON.stringify(name)})`);
    const shot = await tab.screenshot();
    shots.push(shot);
    await writeFile(join(values.to, `${name}.png`), shot);
  }
  if (values.sheet) await writeFile(join(values.to, 'sheet.png'), await contactSheet(shots));
  console.log(`${names.length} pictures in ${values.to}`);
} finally {
  await browser.close();
  server.close();
}

/** All pictures at half their size, six in a row. */
async function contactSheet(shots: readonly Buffer[]): Promise<Buffer> {
  const [width, height] = [Math.round(viewport.width / 2), Math.round(viewport.height / 2)];
  const columns = Math.min(6, shots.length);
  const small = await Promise.all(shots.map((shot) => sharp(shot).resize(width, height).toBuffer()));
  const at = (index: number) => ({
    left: (index % columns) * (width + 8),
    top: Math.floor(index / columns) * (height + 8),
  });
  const rows = Math.ceil(shots.length / columns);
  const size = { width: columns * (width + 8) - 8, height: rows * (height + 8) - 8 };
  return sharp({ create: { ...size, channels: 3, background: '#888' } })
    .composite(small.map((input, index) => ({ input, ...at(index) })))
    .png()
    .toBuffer();
}
