import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'WarHall', Form>;

/** Functions of the module `WarHall`. */
export const WarHallConst = {
  BUILD_WARHALL_REQ: 1 as FunctionId<() => void>,
} as const;

/** Tabs of the war hall. */
export const WarHallType = { DAY: 1, LIMIT: 2, SPECIAL: 3 } as const;
export type WarHallType = (typeof WarHallType)[keyof typeof WarHallType];

/** The plays: keys of the table `headquarters_base`. */
export const WarPlayConst = {
  DAILY_ANSWER: 1,
  ARENA: 2,
  MAZE: 3,
  PASSGENERAL: 4,
  LeagueHegemony: 5,
  SySCityWar: 6,
  Invade: 7,
  War: 8,
  KingBattle: 9,
  Boss: 10,
  DRILL: 11,
  ImperialCourt: 12,
  LeagueHegemonyCross: 13,
  CentralPlains: 14,
  Altar: 15,
  Boat: 16,
  Teamwar: 17,
} as const;
export type WarPlayConst = (typeof WarPlayConst)[keyof typeof WarPlayConst];
