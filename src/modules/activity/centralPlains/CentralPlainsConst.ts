import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `CentralPlains`, as far as others call them. */
export const CentralPlainsConst = {
  PLAINS_SET_ARMY_REQ: 1 as FunctionId<(army: number, hids: string) => void>,
} as const;

/** Phases of the battlefield, in their order. The boat race and the quiz share the one in which there is no event. */
export const CentralPlainsState = {
  notExist: -1,
  Close: 0,
  Open: 1,
  SignStart: 2,
  SignEnd: 3,
  BattleIn: 4,
  BattleEnd: 5,
} as const;
export type CentralPlainsState = (typeof CentralPlainsState)[keyof typeof CentralPlainsState];
