/** Sums and products as they come out on paper: 0.07 × 100 is 7, not 7.000000000000001. */

/** Digits behind the point. */
export function decimalsOf(value: number): number {
  const [digits = '', exponent = '0'] = String(value).split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
}

/** Without its point: 1.25 as 125, with two digits behind the point. */
const whole = (value: number, decimals: number): number => Math.round(value * 10 ** decimals);

export function product(a: number, b: number): number {
  const [ofA, ofB] = [decimalsOf(a), decimalsOf(b)];
  return (whole(a, ofA) * whole(b, ofB)) / 10 ** (ofA + ofB);
}

export function sum(...values: readonly number[]): number {
  const decimals = Math.max(0, ...values.map(decimalsOf));
  return values.reduce((total, value) => total + whole(value, decimals), 0) / 10 ** decimals;
}

export function quotient(a: number, b: number): number {
  const decimals = Math.max(decimalsOf(a), decimalsOf(b));
  return whole(a, decimals) / whole(b, decimals);
}

/** The number with so many digits behind the point; what is beyond is dropped, never rounded. */
export function cut(value: number, decimals: number): string {
  const [whole = '', fraction = ''] = String(value).split('.');
  return decimals > 0 ? `${whole}.${fraction.slice(0, decimals).padEnd(decimals, '0')}` : whole;
}

/** The difference as text, with as many digits behind the point as the longer of the two has: 1.25 less 0.05 is "1.20". */
export function accSub(a: number, b: number): string {
  const decimals = Math.max(decimalsOf(a), decimalsOf(b));
  return ((whole(a, decimals) - whole(b, decimals)) / 10 ** decimals).toFixed(decimals);
}
