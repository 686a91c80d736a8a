/** By quality, from 1. */
const grounds = [
  'v1_bg_sq1_png',
  'v1_bg_sq2_png',
  'v1_bg_sq3_png',
  'v1_bg_sq4_png',
  'v1_bg_sq5_png',
  'v1_bg_sq7_png',
  'v1_bg_sq6_png',
];

/** The ground on which a piece of that quality stands, where it is shown alone. */
export const groundOf = (quality: number): string => grounds[quality - 1] ?? '';
