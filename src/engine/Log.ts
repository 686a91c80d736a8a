/**
 * Where the client writes what developers should know. Tests listen to it: a warning or an error that nobody expected
 * fails them.
 */
type LogLevel = 'trace' | 'warn' | 'error';

export interface LogEntry {
  readonly level: LogLevel;
  readonly values: readonly unknown[];
}

type Listener = (entry: LogEntry) => void;

const listeners = new Set<Listener>();

function write(level: LogLevel, values: readonly unknown[]): void {
  if (listeners.size > 0) {
    for (const listener of listeners) listener({ level, values });
    return;
  }
  console[level === 'trace' ? 'log' : level](...values);
}

export const Log = {
  /** Diagnostics that nothing depends on. */
  trace: (...values: unknown[]): void => write('trace', values),
  warn: (...values: unknown[]): void => write('warn', values),
  error: (...values: unknown[]): void => write('error', values),

  /** Takes over all output until the returned function is called. */
  listen(listener: Listener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
