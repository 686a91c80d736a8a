import { toHtmlStr } from '#common/text/templates.ts';

/** Markup of a count in green or red. */
export const judged = (count: number | string, isGood: boolean): string =>
  toHtmlStr(count, isGood ? '0x6fba2c' : '0xc03b3c');
