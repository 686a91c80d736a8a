import { AttrType } from '#framework/ids/AttrType.ts';
import { cutOffNum, getCountSplitStr } from './amounts.ts';
import { cut, product } from './decimals.ts';

/** An attribute's value: "1,234", or "12.5%" for one that is a share. */
export function getAttrValStr(value: number, kind: AttrType = AttrType.VAL, truncate = false): string {
  if (kind !== AttrType.PERCENT) return getCountSplitStr(Math.floor(value));
  const percent = product(value, 100);
  return `${Number.isInteger(percent) ? percent : cutOffNum(percent, 0.1, truncate)}%`;
}

/** The same without commas, and with two digits behind the point where the second one is not 0. */
export function getAttrDecimalStr(value: number, kind: AttrType = AttrType.VAL): string {
  if (kind !== AttrType.PERCENT) return String(Math.floor(value));
  const percent = product(value, 100);
  if (Number.isInteger(percent)) return `${percent}%`;
  return `${cut(percent, 2).replace(/0$/, '')}%`;
}

/** With the digits behind the point that it needs, two at most: "12.34%", "1234.57". */
export const getAttrFineStr = (value: number, kind: AttrType = AttrType.VAL): string =>
  kind === AttrType.PERCENT
    ? `${Math.round(product(value, 10_000)) / 100}%`
    : String(Math.round(product(value, 100)) / 100);

/** What a step adds to an attribute. One that would read as 0 shows its digits. */
export function getAttrGainStr(gain: number, kind: AttrType = AttrType.VAL, truncate = false): string {
  const usual = getAttrValStr(gain, kind, truncate);
  return Number.parseFloat(usual) === 0 ? getAttrFineStr(gain, kind) : usual;
}
