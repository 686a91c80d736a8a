import { formatPurse } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';

/** "Train troops (20/50)", the progress green once it is enough. */
export const progressLine = (text: string, done: number, needed: number): string =>
  App.tr(5531, text, done >= needed ? '0x2ba532' : '0xbf4949', formatPurse(done), formatPurse(needed));
