import type { FunctionOf } from '#framework/BaseController.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';

type FunctionId<Form> = FunctionOf<'Home', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `Home`. */
export const HomeConst = {
  openHomeBaseView: 1 as Without,
  closeHomeBaseView: 2 as Without,
  openHomeUIView: 3 as Without,
  closeHomeUIView: 4 as Without,
  /** With where the player is. */
  CUT_RES: 5 as FunctionId<(place: 'city' | 'world') => void>,
  /**
   * Shows a building in the middle of the city, or `top` units below the map's upper edge. With `clamps` false the map
   * may pass its ends for it.
   */
  MOVE_TO_BUILD: 6 as FunctionId<(building: BuildVo | undefined, clamps?: boolean, top?: number) => void>,
  /** With 0 for the city, anything else for the world. */
  changeCityOrWorld: 7 as FunctionId<(target: number) => void>,
  /** Called once when the city opens next. Only the last one counts. */
  setOnceOpenHomeBaseViewCB: 8 as FunctionId<(call: () => unknown) => void>,
} as const;
