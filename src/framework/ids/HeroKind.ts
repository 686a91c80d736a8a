/** Troops that a hero leads; `All` is the filter that takes every hero. */
export const HeroKind = {
  All: 0,
  Infantry: 1,
  Sowar: 2,
  Archer: 3,
  Adviser: 4,
} as const;

export type HeroKind = (typeof HeroKind)[keyof typeof HeroKind];
