import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Hero`, as far as others call them. */
export const HeroConst = {
  openHeroMainView: 1 as FunctionId<() => void>,
  /** Shows the hero whom the model names as `heroId`. */
  openHeroDetailView: 3 as FunctionId<() => void>,
  /** Changes pieces of one hero into so many of another. */
  HERO_FRAGMENT_EXCHANGE_REQ: 59 as FunctionId<(given: number, count: number, wanted: number) => void>,
} as const;
