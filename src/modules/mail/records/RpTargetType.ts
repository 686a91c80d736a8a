/*
 * Names the kinds of target a report can have and tests a kind against several names. Kinds from
 * the map take their numbers from `ViewDotType`, the others have 30 to 40. `isKind` compares the
 * numbers, so two kinds with the same one could not be told apart.
 */
import { ViewDotType } from '#framework/ids/ViewDotType.ts';

/** What a report is about. Targets on the map keep their `ViewDotType`; ten times the number begins their rows of `mail_report`. */
export const RpTargetType = {
  PLAYER: ViewDotType.playerCity,
  SYSCITYWAR: ViewDotType.systemCity,
  MINE: ViewDotType.mine,
  REBEL: ViewDotType.rebel,
  REBELTOP: ViewDotType.rebelBoss,
  LEAGUEHOME: ViewDotType.fort,
  LEAGUETOWL: ViewDotType.bartizan,
  LEAGUEMINE: ViewDotType.leagueMine,
  LEAGUEDEPOT: ViewDotType.depot,
  NANMAN: ViewDotType.nanman,
  NMREBEL: ViewDotType.nm_rebel,
  DONGZHUO: ViewDotType.dongzhou,
  CHAOS: ViewDotType.dz_rebel,
  ZHANGJIAO: ViewDotType.zhangjiao,
  SCARVES: ViewDotType.zj_rebel,
  CAMP: ViewDotType.camp,
  CAMPSOLDIERS: ViewDotType.threeCamp,
  CAMPBOSS: ViewDotType.threeBoss,
  IMPERIAL: ViewDotType.imperialCourt,
  SNOW: ViewDotType.snowman,
  ARENA: 30,
  KINGBATTLE: 31,
  BLOODWAR: 32,
  PASSGENERAL: 33,
  LEAGUEARENA: 34,
  LEAGUEHEGEMONY: 35,
  LeagueHCross: 36,
  CentralPlainsReport: 37,
  TEAMWAR: 38,
  BOSS: 39,
  BATTLEFIGHT: 40,
} as const;

/**
 * The union of the values, not of the names that `isKind` takes.
 */
export type RpTargetType = (typeof RpTargetType)[keyof typeof RpTargetType];

/** `isKind(kind, 'PLAYER', 'MINE')` */
export const isKind = (kind: RpTargetType | undefined, ...names: (keyof typeof RpTargetType)[]): boolean =>
  names.some((name) => RpTargetType[name] === kind);
