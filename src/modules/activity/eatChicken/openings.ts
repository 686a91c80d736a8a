import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { MealState } from './EatChickenConst.ts';

const meals = (ck: MealState) => () => {
  modelOf(ControllerConst.EatChicken)?.updateActivityByServer({ ck });
  return [] as const;
};

export const openings: Openings = {
  EatChicken: meals(MealState.ready),
  'EatChicken.none': meals(MealState.none),
  'EatChicken.missed': meals(MealState.missed),
  'EatChicken.eaten': meals(MealState.eaten),
};
