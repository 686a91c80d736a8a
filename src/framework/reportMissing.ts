import { Log } from '#engine/Log.ts';

const reported = new Set<string>();

/** Logs once that no module has brought what one of their hubs was asked for: `reportMissing(`the speed-up ${kind}`)`. */
export function reportMissing(what: string): void {
  if (reported.has(what)) return;
  reported.add(what);
  Log.warn(`No module has brought ${what}`);
}
