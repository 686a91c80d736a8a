import { toHtmlStr } from '#common/text/templates.ts';

/** Markup of a count in green or red. */
export const judged = (count: number | string, isGood: boolean): string =>
  toHtmlStr(count, isGood ? '0x2f8f45' : '0xd9442f');
