import { Log } from '#engine/Log.ts';

const reported = new Set<string>();

/** Logs once that no module has brought what a hub is asked for: `forms.get(kind) ?? reportMissing(`condition ${kind}`)`. */
export function reportMissing(what: string): undefined {
  if (reported.has(what)) return;
  reported.add(what);
  Log.warn(`No module has brought ${what}`);
}
