import { Log, type LogEntry } from '#engine/Log.ts';
import { stackOf } from './stack.ts';

/** Said of every sound when it is first played. */
const usual = /playSound parms/;

function written(value: unknown): string {
  if (value instanceof Error) return stackOf(value);
  return typeof value === 'string' ? value : (JSON.stringify(value) ?? String(value));
}

/** Gathers warnings and errors in the list until the returned function is called. */
export function gather(logged: string[], alsoTell?: (entry: LogEntry) => void): () => void {
  return Log.listen((entry) => {
    alsoTell?.(entry);
    const text = entry.values.map(written).join(' ');
    if (entry.level !== 'trace' && !usual.test(text)) logged.push(text);
  });
}
