import type { FunctionOf } from '#framework/BaseController.ts';
import type { HeroFilter } from './data/army.ts';
import type { FillOptions } from './data/autoFill.ts';
import type { Positions, TroopsByHero } from './data/lineUps.ts';
import type { EmbattleRecord } from './EmbattleRecord.ts';

type FunctionId<Form> = FunctionOf<'Embattle', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `Embattle`. Those that change the formation also have it drawn anew. */
export const EmbattleConst = {
  /** The one way to every fight and march. */
  openEmbattleView: 1 as FunctionId<(record: EmbattleRecord) => void>,
  closeEmbattleView: 2 as Without,
  openSelectHeroView: 3 as FunctionId<(position: number, filter?: HeroFilter) => void>,
  closeSelectHeroView: 4 as Without,
  /** Replaces the whole formation. A hero without an entry in `troops` gets as many as fit. */
  initGoHeroIds: 5 as FunctionId<(heroes: Positions, troops?: TroopsByHero) => void>,
  outHeroGoIds: 6 as FunctionId<(position: number) => void>,
  inHeroGoIds: 7 as FunctionId<(position: number, hero: number) => void>,
  inHeroTroopsRefresh: 8 as Without,
  changeGoIds: 9 as FunctionId<(from: number, to: number) => void>,
  initBestGoHeroIds: 10 as FunctionId<(options: FillOptions) => void>,
  /** The same without emptying the formation first. */
  fillGoHeroIds: 11 as FunctionId<(options: FillOptions) => void>,
  /** For the duel, whose heroes are not the player's and take none of his troops. */
  initKingBattleHeroIds: 12 as FunctionId<(heroes: Positions) => void>,
  openEmbattleNameView: 13 as FunctionId<(preset: number, name: string) => void>,
  closeEmbattleNameView: 14 as Without,
  /** Shows what makes the lord's troops and works stronger. */
  openGainView: 15 as Without,
  closeGainView: 16 as Without,
} as const;

/** What a formation is for. `kinds/` tells how marches look there; each mode brings its own battles in its `formation.ts`. */
export const EmbattleType = {
  DRAGON: 1,
  REBEL: 2,
  MINE: 3,
  REBEL_BOSS: 4,
  GARRISON: 5,
  CITY: 6,
  TEAM_CITY: 7,
  TEAM_CITY_JOIN: 8,
  LEAGUEARENADEFENCE: 9,
  LEAGUEARENA: 10,
  CITYWALLDEFENCE: 11,
  SYS_CITY: 12,
  SYS_CITY_GARRISON: 13,
  LEAGUE_BUILD_GRASSION: 14,
  LEAGUE_MINE: 15,
  LEAGUE_BUILD_CREATE: 16,
  LEAGUE_BUILD_ATTACK: 17,
  LEAGUE_BUILD_TEAM_ATTACK: 18,
  PIRATE: 19,
  PASSGENERAL: 20,
  LEAGUEHEGEMONY: 21,
  ARENAEMBATTLE: 22,
  ARENAFIGHT: 23,
  BLOODWAR: 24,
  DZREBEL: 25,
  DONGZHUO: 26,
  ZJREBEL: 27,
  ZHANGJIAO: 28,
  BOSS: 29,
  NOWBOSS: 30,
  MULITBOSS: 31,
  KINGBATTLE: 32,
  NANMAN: 33,
  NANMANREBEL: 34,
  CAMP: 35,
  threeCamp: 36,
  threeBoss: 37,
  PrewarDrill: 38,
  imperialCourt: 39,
  CROSSLEAGUEHEGEMONY: 40,
  CENTRALPLAINS: 41,
  Altar: 42,
  Snowman: 43,
  Teamwar: 44,
} as const;
export type EmbattleType = (typeof EmbattleType)[keyof typeof EmbattleType];

export const GainTabType = { FIGHT: 1, ASSIST: 2 } as const;
export type GainTabType = (typeof GainTabType)[keyof typeof GainTabType];
