import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'CentralPlains', Form>;
type Without = FunctionId<() => void>;
type OfArmy = FunctionId<(army: number) => void>;
type ToPoint = FunctionId<(army: number, point: number) => void>;

/** Functions of the module `CentralPlains`. Armies have the numbers 1 to 5. */
export const CentralPlainsConst = {
  PLAINS_SET_ARMY_REQ: 1 as FunctionId<(army: number, hids: string) => void>,
  PLAINS_LOAD_REQ: 2 as Without,
  /** The battle as it stands. */
  PLAINS_BFLOAD_REQ: 3 as Without,
  /** 1: from now on every change of the battle is told; 0: no longer. */
  PLAINS_PUSH_WINDOWS_REQ: 4 as FunctionId<(isWanted: 0 | 1) => void>,
  /** Claims the reward of a goal, by its key. */
  PLAINS_REWARD_REQ: 5 as FunctionId<(goal: string) => void>,
  /** Claims a reward of `PlainsAward`. */
  PLAINS_TAKE_AWARD_REQ: 6 as FunctionId<(award: PlainsAward) => void>,
  /** Battles of the player (1) or of all (2). */
  PLAINS_REPORT_REQ: 7 as FunctionId<(tab: number) => void>,
  PLAINS_REFRESH_STORE_REQ: 8 as Without,
  PLAINS_PURCHASE_REQ: 9 as FunctionId<(good: number) => void>,
  PLAINS_RESURRECTION_REQ: 10 as OfArmy,
  /** Sends an army from its base, or from a point that it holds. */
  PLAINS_DISPATCH_REQ: 11 as ToPoint,
  PLAINS_BREAK_OUT_REQ: 12 as ToPoint,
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

/** 0 stands for none. */
export const CentralPlainsCamp = { red: 1, blue: 2, npc: 3 } as const;
export type CentralPlainsCamp = (typeof CentralPlainsCamp)[keyof typeof CentralPlainsCamp];

/** `home` is the base of whoever asks; on the map the base of a camp is `home` plus the camp. */
export const CentralPlainsPoint = { up: 1, mid: 2, down: 3, home: 4 } as const;
export type CentralPlainsPoint = (typeof CentralPlainsPoint)[keyof typeof CentralPlainsPoint];

export const CentralPlainsPointState = {
  wait: 0,
  /** Both camps are there, and the fight is about to begin. */
  match: 1,
  fight: 2,
  /** One camp holds the place. */
  capture: 3,
} as const;
export type CentralPlainsPointState = (typeof CentralPlainsPointState)[keyof typeof CentralPlainsPointState];

export const CentralPlainsArmyState = {
  /** The army waits at its base. */
  wait: 0,
  walk: 1,
  /** On guard at a point. */
  shou: 2,
  /** The army has fallen, until it is revived. */
  death: 3,
} as const;
export type CentralPlainsArmyState = (typeof CentralPlainsArmyState)[keyof typeof CentralPlainsArmyState];

/** Tabs of the map. */
export const CentralPlainsTap = { player: 1, camp: 2, details: 3 } as const;
export type CentralPlainsTap = (typeof CentralPlainsTap)[keyof typeof CentralPlainsTap];

/** What goals count: battles, break-outs, enemies defeated, points taken, merit. */
export const TaskType = { bats: 1, bos: 2, k: 3, cop: 4, m: 5 } as const;
export type TaskType = (typeof TaskType)[keyof typeof TaskType];

/** For the place in merit, for the place in victories, and for the victory of the camp. */
export const PlainsAward = { merit: 1, wins: 2, camp: 3 } as const;
export type PlainsAward = (typeof PlainsAward)[keyof typeof PlainsAward];
