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
