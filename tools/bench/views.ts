/** What opening each view costs on the main thread, and whether any leaves memory behind. */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { CDPSession, Page } from 'playwright-core';
import { Player } from '../player.ts';
import { root } from '../prepare.mjs';

export interface ViewFigures {
  /** Milliseconds of the main thread for opening a view and drawing its first frame. */
  readonly views: readonly { readonly name: string; readonly first: number; readonly again: number }[];
  /** Megabytes that the script holds after every view was opened and closed once, twice and three times. */
  readonly memory: readonly number[];
}

/** Milliseconds that the page's main thread has worked, whatever else the machine does. */
async function worked(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? 0) * 1000;
}

async function costOf(session: CDPSession, page: Page, call: string): Promise<number> {
  const before = await worked(session);
  await page.evaluate(call);
  return (await worked(session)) - before;
}

async function enter(player: Player): Promise<{ page: Page; session: CDPSession; idle: number }> {
  const page = await player.open();
  await player.enter(page, 'rich');
  await page.addScriptTag({ type: 'module', url: 'bench.js' });
  await page.evaluate('bench.hold()');
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const calls: number[] = [];
  for (let times = 0; times < 20; times++) calls.push(await costOf(session, page, '0'));
  return { page, session, idle: Math.min(...calls) };
}

/** Opens every view, each twice. Nothing is known of it by then but what all have in common. */
async function openAll(player: Player): Promise<Map<string, [first: number, again: number]>> {
  const { page, session, idle } = await enter(player);
  const costs = new Map<string, [number, number]>();
  for (;;) {
    const name = await page.evaluate<string | undefined>('bench.next()');
    if (name === undefined) break;
    const open = async () => {
      const cost = await costOf(session, page, 'bench.open()');
      await page.evaluate('bench.close()');
      return cost - idle;
    };
    costs.set(name, [await open(), await open()]);
  }
  await page.context().close();
  return costs;
}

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

async function memoryAfterRounds(player: Player): Promise<number[]> {
  const { page, session } = await enter(player);
  const sizes: number[] = [];
  for (let round = 0; round < 3; round++) {
    while (await page.evaluate('bench.next()')) {
      await page.evaluate('bench.open()');
      await page.evaluate('bench.close()');
    }
    sizes.push(await megabytesHeld(session));
  }
  await page.context().close();
  return sizes;
}

/** The least of several runs counts: other programs make a thread slower, too. */
export async function measureViews(runs = 3): Promise<ViewFigures> {
  const player = await Player.start({ bench: join(root, 'tools/bench/views/page.ts') });
  try {
    const all: Map<string, [number, number]>[] = [];
    for (let run = 0; run < runs; run++) all.push(await openAll(player));
    const least = (name: string, at: 0 | 1) => Math.min(...all.map((costs) => costs.get(name)?.[at] ?? 0));
    const views = [...(all[0]?.keys() ?? [])].map((name) => ({ name, first: least(name, 0), again: least(name, 1) }));
    return { views, memory: await memoryAfterRounds(player) };
  } finally {
    await player.close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) console.log(await measureViews());
