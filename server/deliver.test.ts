import { afterAll, expect, test } from 'vitest';
import { loadTables } from '#resource/tables/load.ts';
import { GameServer } from './core/GameServer.ts';
import { versionOf } from './deliver.ts';
import { serve } from './serve.ts';

const client = { 'list.json': '[1,2,3]', 'assets/game-abc.js': '1' };
const { url, close } = await serve(new GameServer({ tables: await loadTables() }), { client });
afterAll(close);

test.each([
  [`list.json?t=${versionOf(Buffer.from(client['list.json']))}`, true],
  ['assets/game-abc.js', true],
  ['list.json?t=1.0.0', false],
  ['list.json', false],
])('%s may be kept without asking: %s', async (path, isLasting) => {
  expect((await fetch(url + path)).headers.get('cache-control')?.includes('immutable')).toBe(isLasting);
});

test.each(['br', 'gzip'])('a file comes packed with %s, and again only when it has changed', async (packing) => {
  const ask = (tag = '') => fetch(`${url}list.json`, { headers: { 'Accept-Encoding': packing, 'If-None-Match': tag } });
  const first = await ask();
  const tag = first.headers.get('etag') ?? '';
  expect([first.headers.get('content-encoding'), await first.text()]).toEqual([packing, client['list.json']]);
  expect((await ask(tag)).status).toBe(304);
  client['list.json'] = `["${packing}"]`;
  expect(await (await ask(tag)).json()).toEqual([packing]);
});
