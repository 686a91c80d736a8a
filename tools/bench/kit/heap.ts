/*
 * Measures how much memory a page's script holds, by taking a heap snapshot over the browser's
 * debugging protocol and adding up the own sizes of the chosen kinds of nodes. The snapshot
 * arrives as pieces of JSON text, gathered by a listener that must be in place before the request.
 */
import type { CDPSession } from 'playwright-core';

interface Snapshot {
  readonly snapshot: {
    readonly meta: { readonly node_fields: readonly string[]; readonly node_types: readonly string[][] };
  };
  readonly nodes: readonly number[];
}

/** What the script has made itself. Its compiled code grows for a long time: the browser learns which parts are used. */
const made = new Set(['object', 'array', 'closure', 'string', 'concatenated string', 'sliced string', 'number']);

export async function megabytesHeld(session: CDPSession): Promise<number> {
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
  // Nodes lie flat in one array, so each step skips a whole node: with 7 fields, the third starts
  // at 14. Its type is an index into the first list of `node_types`.
  for (let at = 0; at < nodes.length; at += fields.length)
    if (made.has(types[0]?.[nodes[at + type] ?? 0] ?? '')) bytes += nodes[at + size] ?? 0;
  return bytes / 2 ** 20;
}
