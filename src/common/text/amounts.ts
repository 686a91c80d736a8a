import { cut, decimalsOf, product, quotient } from './decimals.ts';

/**
 * Cut or rounded to a step such as 0.1. Cutting keeps the step's digits behind the point, zeros too: 1.5 by 0.01 is
 * "1.50". A whole number stays one.
 */
export function cutOffNum(value: number, step: number, truncate = true): number | string {
  if (step <= 0) return value;
  if (!truncate) return product(Math.round(quotient(value, step)), step);
  return Number.isInteger(value) ? value : cut(value, decimalsOf(step));
}

const large = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** Short from 10,000 on: "12.3K", "8.29M". Nothing for what is no number. */
export function getResourcesStr(amount: number | string | undefined, decimals = 1): string {
  const value = Number.parseFloat(String(amount));
  if (Number.isNaN(value)) return '';
  const unit = value >= 10_000 && large.find(([from]) => value >= from);
  if (!unit) return String(Math.ceil(value));
  // More digits than anybody reads mean none at all.
  const kept = decimals < 7 ? decimals : 0;
  const share = quotient(value, unit[0]);
  return `${Number.isInteger(share) ? share : cut(share, kept)}${unit[1]}`;
}

/** "1,234,567". */
export function getCountSplitStr(value: number | string): string;
export function getCountSplitStr(value: number | string | undefined): string | undefined;
export function getCountSplitStr(value: number | string | undefined): string | undefined {
  if (value === undefined || value === null) return undefined;
  const number = Number.parseFloat(String(value));
  if (!(number >= 1000)) return String(number);
  const [whole = '', fraction] = String(number).split('.');
  const grouped = whole.replace(/\B(?=(?:\d{3})+$)/g, ',');
  return fraction ? `${grouped}.${fraction}` : grouped;
}

/** From the threshold on "12.3k", "1.23m", "2.5b", with so many digits in all. */
export function getExpStr(value: number, digits: number, threshold: number): string {
  if (value < threshold || threshold < 1000) return String(value);
  const [divisor, unit] = value < 1e6 ? [1e3, 'k'] : value <= 1e9 ? [1e6, 'm'] : [1e9, 'b'];
  const [whole = '', fraction = ''] = String(quotient(value, divisor)).split('.');
  const room = digits - whole.length;
  return `${whole}${fraction && room > 0 ? `.${fraction.slice(0, room)}` : ''}${unit}`;
}
