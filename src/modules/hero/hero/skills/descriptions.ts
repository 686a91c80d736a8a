import { toNumbers } from '#common/cells/pairs.ts';
import { _ccStr } from '#common/look/colours.ts';
import { cutOffNum } from '#common/text/amounts.ts';
import { product } from '#common/text/decimals.ts';
import { toHtmlStr } from '#common/text/templates.ts';
import type { Described } from './rows.ts';
import { SkillForm } from './SkillConst.ts';

/** The values of a description, level by level. */
export const valuesOf = ({ descvalue }: Described): number[][] =>
  descvalue
    ? String(descvalue)
        .split(';')
        .map((level) => toNumbers(level))
    : [];

/** A value as markup, in green. */
export const valueText = (value: number, form: number): string =>
  toHtmlStr(form === SkillForm.percent ? `${cutOffNum(product(value, 100), 0.1)}%` : value, _ccStr.green);

/** Unlike `filled`, it fills a place wherever it stands. */
export const described = (text: string, pieces: readonly string[]): string =>
  text.replace(/\{(\d+)\}/g, (place, at) => pieces[Number(at)] ?? place);
