import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  HeroLimitBuyAct: [],
  'HeroLimitBuyAct.money': [201],
};
