import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { DrawKind } from '../recruit/RecruitConst.ts';

import type { HeroRecord } from './messages.ts';

type FunctionId<Form> = FunctionOf<'Hero', Form>;
type Without = FunctionId<() => void>;
type OfHero = FunctionId<(hero: number) => void>;

/** Functions of the module `Hero`, and what its model tells its views. */
export const HeroConst = {
  openHeroMainView: 1 as Without,
  closeHeroMainView: 2 as Without,
  /** Shows the hero whom the model names as `heroId`. */
  openHeroDetailView: 3 as Without,
  closeHeroDetailView: 4 as Without,
  openRecruitHeroView: 5 as Without,
  closeRecruitHeroView: 6 as Without,
  openRecruitAwardView: 7 as Without,
  closeRecruitAwardView: 8 as Without,
  openRecruitPoolPreView: 9 as Without,
  closeRecruitPoolPreView: 10 as Without,
  HERO_LOAD_REQ: 11 as Without,
  HERO_STAR_BREAK_REQ: 14 as OfHero,
  HERO_STAR_ACTIVATE_REQ: 16 as OfHero,
  HERO_ADVANCE_REQ: 18 as OfHero,
  HERO_EXERCISE_REQ: 20 as FunctionId<(type: ExerciseType, hero: number, exercise?: number) => void>,
  HERO_FETTER_REQ: 22 as FunctionId<(hero: number, fetter: number, step: FetterStep) => void>,
  HERO_SKILL_EXERCISE_REQ: 24 as FunctionId<(type: number, hero: number, skill: number) => void>,
  HERO_SKILL_POINT_RECOVER_REQ: 26 as Without,
  HERO_REBIRTH_REQ: 28 as OfHero,
  HERO_GET_LIFEAWARD_REQ: 30 as FunctionId<(hero: number, star: number) => void>,
  /** `success` is said when the line-up is saved. */
  HERO_BATTLEARRAY_SAVE_REQ: 32 as FunctionId<(id: number, name: string, hids: string, success?: string) => void>,
  LOAD_RECRUIT_REQ: 34 as Without,
  RECRUIT_HERO_REQ: 36 as FunctionId<(kind: DrawKind) => void>,
  /** Takes the result of the trial ten-draw. */
  RECRUIT_GET_AWARD_REQ: 38 as Without,
  /** Recruits a hero from his pieces. */
  HERO_COMPOUND_REQ: 41 as FunctionId<(hero: number, joined?: () => void) => void>,
  HERO_USE_ITEM_UPGRADE_REQ: 43 as FunctionId<(item: number, count: number, hero: number) => void>,
  HERO_TROOPS_FILL_REQ: 45 as FunctionId<(param: string) => void>,
  HERO_SHARE_REQ: 47 as FunctionId<(hero: number, channel: number) => void>,

  HERO_LOOK_INFO_REQ: 49 as FunctionId<(player: number, heroes: readonly number[]) => void>,
  /** The notice that answers it. */
  HERO_LOOK_INFO_RES: 50 as NoticeId<[heroes: readonly HeroRecord[]]>,
  HERO_SORT_REQ: 51 as FunctionId<(order: number) => void>,
  changeSelectHero: 52 as NoticeId,
  changeHeroKind: 54 as NoticeId,
  HERO_MERIDIANS_REQ: 55 as OfHero,
  HERO_MERIDIANS_MATERIAL_REQ: 57 as FunctionId<(item: number, count: number) => void>,
  /** Makes `count` of the wanted pieces out of the given ones. */
  HERO_FRAGMENT_EXCHANGE_REQ: 59 as FunctionId<(given: number, count: number, wanted: number) => void>,
} as const;

type Values<Table> = Table[keyof Table];

export const HeroShowType = { All: 1, OWNED: 2 } as const;
export type HeroShowType = Values<typeof HeroShowType>;

/** `quality` orders by rarity. `carry2` is `carry` with the troops that the lord really has. */
export const HeroSortType = { quality: 1, star: 2, combat: 3, carry: 4, lv: 5, carry2: 6 } as const;
export type HeroSortType = Values<typeof HeroSortType>;

/** The two parts of an attribute: the hero's own, and what buffs and gear add. */
export const HeroAttrType = { BASE: 1, EXTRA: 2 } as const;
export type HeroAttrType = Values<typeof HeroAttrType>;

/** Id of the default line-up; the presets have others. */
export const BattleArrayType = { common: 0 } as const;

export const FetterHeroState = { NOTHAVE: 1, STARLACK: 2, CANFETTER: 3 } as const;
export type FetterHeroState = Values<typeof FetterHeroState>;

/** Why a hero can't join a formation. */
export const HeroOutState = { none: 1, out: 2, capture: 3, dead: 4 } as const;
export type HeroOutState = Values<typeof HeroOutState>;

/** Infantry and cavalry stand in front. */
export const HeroRow = { front: 1, back: 2 } as const;
export type HeroRow = Values<typeof HeroRow>;

export const ExerciseType = { one: 1, all: 2 } as const;
export type ExerciseType = Values<typeof ExerciseType>;

export const FetterStep = { activate: 1, upgrade: 2 } as const;
export type FetterStep = Values<typeof FetterStep>;
