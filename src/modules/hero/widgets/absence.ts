import type { HeroData } from '../hero/records/HeroData.ts';

/** Text id: why a hero can't come now; nothing for one who is at home. */
export function absenceOf(hero: HeroData): number | undefined {
  if (hero.getIsOut()) return 3298;
  if (hero.getIsCaptured()) return 3299;
  return hero.getIsDead() ? 4050 : undefined;
}
