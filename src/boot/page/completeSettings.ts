/*
 * Lays the page's own settings over the usual ones and readies both addresses for joining with
 * paths.
 */
import { usualSettings } from '../gameCfg.ts';

/** Fills in what "config.js" leaves out. */
export function completeSettings(): void {
  const given = globalThis._gameCfg_;
  // An empty string counts as left out too.
  const resURL = given.resURL || new URL('.', location.href).href;
  const accURL = given.accURL || location.origin;
  globalThis._gameCfg_ = {
    ...usualSettings,
    ...given,
    resURL: resURL.replace(/\/?$/, '/'),
    accURL: accURL.replace(/\/$/, ''),
  };
}
