/**
 * Natures of heroes as numbers from 1 to 5, with a matching type.
 */
export const HeroNature = {
  FIRE: 1,
  WATER: 2,
  WOOD: 3,
  LIGHT: 4,
  DARK: 5,
} as const;

export type HeroNature = (typeof HeroNature)[keyof typeof HeroNature];
