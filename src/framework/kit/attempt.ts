import { Log } from '#engine/Log.ts';

/** For one module's part of something common: if it fails on what the server has told, the others still have theirs. */
export function attempt<Result>(what: string, run: () => Result): Result | undefined {
  try {
    return run();
  } catch (error) {
    Log.error(`${what} failed:`, error);
    return undefined;
  }
}
