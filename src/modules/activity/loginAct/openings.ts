import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  LoginGiveHero: [2],
};
