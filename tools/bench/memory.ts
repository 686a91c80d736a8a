/** How much memory pictures take, and whether views leave any of the script's behind. */
import type { CDPSession } from 'playwright-core';
import type { Measure } from './kit/Figure.ts';
import { enter, startPlayer } from './views/enter.ts';

interface Snapshot {
  readonly snapshot: {
    readonly meta: { readonly node_fields: readonly string[]; readonly node_types: readonly string[][] };
  };
  readonly nodes: readonly number[];
}

/** What the script has made itself. Its compiled code grows for a long time: the browser learns which parts are used. */
const made = new Set(['object', 'array', 'closure', 'string', 'concatenated string', 'sliced string', 'number']);

async function megabytesHeld(session: CDPSession): Promise<number> {
  const chunks: string[] = [];
  const gather = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  session.on('HeapProfiler.addHeapSnapshotChunk', gather);
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  session.off('HeapProfiler.addHeapSnapshotChunk', gather);
  const { snapshot, nodes }: Snapshot = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length)
    if (made.has(types[0]?.[nodes[at + type] ?? 0] ?? '')) bytes += nodes[at + size] ?? 0;
  return bytes / 2 ** 20;
}

export const measure: Measure = async (names) => {
  const player = await startPlayer();
  try {
    const page = await enter(player);
    const session = await page.context().newCDPSession(page);
    const pictures = [await page.evaluate<number>('bench.pictureMemory()')];
    const script: number[] = [];
    for (let round = 0; round < 3; round++) {
      await page.evaluate(`bench.choose(${JSON.stringify(names)})`);
      while (await page.evaluate('bench.next()')) {
        await page.evaluate('bench.open().then(bench.complete)');
        pictures.push(await page.evaluate<number>('bench.pictureMemory()'));
        await page.evaluate('bench.close()');
      }
      script.push(await megabytesHeld(session));
    }
    const [, second = 0, third = 0] = script;
    return [
      { what: 'decoded pictures and textures in the city', value: pictures[0] ?? 0, unit: 'MB', aim: 100 },
      { what: 'the most while every view was opened, three times', value: Math.max(...pictures), unit: 'MB', aim: 200 },
      { what: 'memory of the script, third round by second', value: third / second, unit: 'times', aim: 1.01 },
    ];
  } finally {
    await player.close();
  }
};
