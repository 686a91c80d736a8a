/**
 * Draws screens with the local server's data to PNG files: `npm run gallery -- PackMainView CommonAlert`. Names are those of
 * `ViewConst`, of a class, of a layout, or of a scene; without names all views are drawn. A view that needs
 * arguments has them in its module's `openings.ts`. Each picture begins with the lord's data as they were after the login. More
 * than one picture come on contact sheets, too, and "texts.txt" lists the texts that are cut, squeezed or higher than their box.
 *
 *     --account rich              the lord: mid (by itself), new, poor, rich
 *     --size 360x640,390x844      the window, by itself 640x1385; on one wider than a phone's, screens keep their width
 *     --to FOLDER                 in the place of build/gallery
 *     --texts                     only "texts.txt", without the pictures: a fraction of the time
 */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { buildResources } from '../build/resources.ts';
import { fewTextures, Player } from '../player.ts';
import { root } from '../prepare.mjs';
import { contactSheets, type Shot } from './contactSheets.ts';

const usualPhone = '640x1385';
/** Without a graphics card each frame is dear: the stage's own loop never starts, and the gallery draws when it is ready. */
const noFrames = 'globalThis.requestAnimationFrame = () => 0;';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    account: { type: 'string', default: 'mid' },
    size: { type: 'string', default: usualPhone },
    to: { type: 'string', default: join(root, 'build/gallery') },
    texts: { type: 'boolean', default: false },
  },
});

const [player] = await Promise.all([
  Player.start({ gallery: join(root, 'tools/gallery/page.ts') }),
  buildResources(join(root, 'build/resource')),
  mkdir(values.to, { recursive: true }),
]);
let looked = 0;
const shots: Shot[] = [];
/** Texts without the room they need, with the first picture that shows them so. */
const faults = new Map<string, string>();

/** One window of that size, with everything that was asked for. */
async function draw(size: string): Promise<void> {
  const [width = 640, height = 1385] = size.split('x').map(Number);
  const page = await player.open([width, height], fewTextures + noFrames);
  // No screen fades over the next one.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  let name = 'The login';
  page.on('console', (message) => {
    const text = message.text();
    // The first is said of every sound when it is first played, the second of screenshots.
    if (['error', 'warning'].includes(message.type()) && !/playSound|GL Driver/.test(text))
      console.log(`${name}: ${text}`);
  });
  await page.addScriptTag({ type: 'module', url: 'gallery.js' });
  await page.evaluate('gallery.hold()');
  await player.enter(page, values.account);
  await page.evaluate('gallery.ready()');
  for await (name of namesOn(page)) {
    await page.evaluate(`gallery.show(${JSON.stringify(name)}, ${values.texts})`);
    const called = size === usualPhone ? name : `${name}-${size}`;
    // A fault of the bars at the edge shows in every picture.
    for (const fault of await page.evaluate<string[]>('gallery.textFaults()'))
      if (!faults.has(fault)) faults.set(fault, called);
    looked++;
    if (values.texts) continue;
    const shot = { name: called, picture: await page.screenshot() };
    shots.push(shot);
    await writeFile(join(values.to, `${called}.png`), shot.picture);
  }
}

/** Names of the pictures: pages of a view are known only once that one was shown. */
async function* namesOn(page: Page): AsyncGenerator<string> {
  for (const wanted of positionals) {
    const found = await page.evaluate<string[]>(`gallery.find(${JSON.stringify(wanted)})`);
    if (found.length === 0) console.log(`No view, layout or scene is called ${wanted}`);
    yield* found;
  }
  if (positionals.length > 0) return;
  for (;;) {
    const next = await page.evaluate<string | undefined>('gallery.next()');
    if (next === undefined) return;
    yield next;
  }
}

try {
  for (const size of values.size.split(',')) await draw(size);
  const sheets = shots.length > 1 ? await contactSheets(shots) : [];
  for (const [index, sheet] of sheets.entries()) await writeFile(join(values.to, `sheet-${index + 1}.png`), sheet);
  const lines = [...faults].map(([fault, name]) => `${name}: ${fault}\n`);
  await writeFile(join(values.to, 'texts.txt'), lines);
  const done = values.texts ? `${looked} screens looked through` : `${shots.length} pictures, ${sheets.length} sheets`;
  console.log(`${done}: ${values.to}; ${lines.length} faults in texts.txt`);
} finally {
  await player.close();
}
