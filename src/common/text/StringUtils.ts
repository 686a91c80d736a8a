import type { Label } from '#engine/display/Label.ts';
import { parseMarkup } from '#engine/text/markup.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { splitMuilt, toPairList } from '../cells/pairs.ts';
import { cutOffNum, getCountSplitStr, getExpStr, getResourcesStr } from './amounts.ts';
import { getAttrDecimalStr, getAttrValStr } from './attributes.ts';
import { chnNumChar, chnUnitChar, chnUnitSection, NumberToChinese, SectionToChinese, specialChar } from './numerals.ts';
import { filled, readable, toHtmlStr } from './templates.ts';

/** Prizes for a range of ranks. */
export interface RankAward {
  readonly rank1: number;
  /** Absent where the table names one rank. */
  readonly rank2: number | undefined;
  readonly items: readonly { readonly k: number; readonly v: number }[];
}

/** How texts and numbers are written, on every screen alike. */
export const StringUtils = {
  chnNumChar,
  chnUnitChar,
  chnUnitSection,
  specialChar,

  /** Throws on markup that cannot be read, so that a screen can refuse what a player typed. */
  HTML_TEXT_PARSER: { parse: parseMarkup },

  /** "{0} of {1}" with a list of values. */
  format: (template: string, values?: readonly unknown[]): string => filled(template, values),

  formatStr: (template: string, ...values: unknown[]): string => filled(template, values),

  /**
   * Runs for a label from a template with markup: `label.textFlow = StringUtils.formatTextFlow(App.tr(1018), name)`.
   * Values may be markup themselves, so a text that a player wrote goes through `escapeMarkup` first.
   */
  formatTextFlow: (template: string, ...values: unknown[]): readonly TextRun[] => readable(filled(template, values)),

  underlineText(label: Label): void {
    label.textFlow = [{ text: label.text, underline: true }];
  },

  removeUnderline(label: Label): void {
    label.textFlow = [{ text: label.text }];
  },

  toHtmlStr,
  splitMuilt,
  cutOffNum,
  getResourcesStr,
  getCountSplitStr,
  getExpStr,
  SectionToChinese,
  NumberToChinese,
  getAttrValStr,
  getAttrDecimalStr,

  getLvStr: (level: number | string): string => `Lv.${level}`,

  /** The first letters and "..."; also for a text that is exactly as long. */
  getSubChar: (text: string, limit: number): string => (text.length < limit ? text : `${text.slice(0, limit)}...`),

  /** The rewards for places by a cell such as "1-1,2:100;30001:2|2-10,2:50". */
  initAwards: (cell: string): RankAward[] =>
    cell.split('|').map((entry) => {
      const [ranks = '', items = ''] = entry.split(',');
      const [rank1 = '', rank2] = ranks.split('-');
      return {
        rank1: Number.parseInt(rank1, 10),
        rank2: rank2 === undefined ? undefined : Number.parseInt(rank2, 10),
        items: toPairList(items).map(({ k, v }) => ({ k: Math.trunc(k), v: Math.trunc(v) })),
      };
    }),

  /** A text of several lines stays as it is. */
  trimSpace(text: string): string {
    const trimmed = text.trim();
    return /[\r\n]/.test(trimmed) ? text : trimmed;
  },
};
