import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { Player } from '../../player.ts';
import { root } from '../../prepare.mjs';

export const startPlayer = (): Promise<Player> => Player.start({ bench: join(root, 'tools/bench/views/page.ts') });

/**
 * The client takes the window for a phone's, and paints its texts that finely. Its own loop never starts: nothing is drawn
 * but what is measured.
 */
const phone = 'globalThis.devicePixelRatio = 3; globalThis.requestAnimationFrame = () => 0;';

/** A window in which a lord who has everything stands in his city, with `page.ts` in it as `bench`. */
export async function enter(player: Player): Promise<Page> {
  const page = await player.open([390, 844], phone);
  await page.addScriptTag({ type: 'module', url: 'bench.js' });
  await page.evaluate('bench.begin()');
  await player.enter(page, 'rich');
  await page.evaluate('bench.hold()');
  return page;
}
