import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `CentralPlains`, as far as others call them. */
export const CentralPlainsConst = {
  PLAINS_SET_ARMY_REQ: 1 as FunctionId<(army: number, hids: string) => void>,
} as const;
