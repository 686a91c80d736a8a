import { Log, type LogEntry } from '#engine/Log.ts';

/** Said of every sound when it is first played. */
const usual = /playSound parms/;

type StackOf = (error: Error) => string;

function written(value: unknown, stackOf: StackOf): string {
  if (value instanceof Error) return stackOf(value);
  return typeof value === 'string' ? value : (JSON.stringify(value) ?? String(value));
}

/** Gathers warnings and errors in the list until the returned function is called. `alsoTell` hears of diagnostics, too. */
export function gather(
  logged: string[],
  alsoTell?: (entry: LogEntry, text: string) => void,
  stackOf: StackOf = ({ stack, message }) => stack ?? message,
): () => void {
  return Log.listen((entry) => {
    const text = entry.values.map((value) => written(value, stackOf)).join(' ');
    alsoTell?.(entry, text);
    if (entry.level !== 'trace' && !usual.test(text)) logged.push(text);
  });
}
