import type { Pair } from '#common/cells/pairs.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ExerciseType } from './HeroConst.ts';

/** Attributes: `k` is one of `AttrIds`. */
interface Attributes {
  atbs?: Pair[];
}

/** A hero as the server tells of him. What is left out has not changed. */
export interface HeroRecord {
  id: number;
  level?: number;
  quality?: number;
  star?: number;
  /** Experience within the level. */
  exp?: number;
  /** The exercises that are done. */
  exes?: number[];
  /** Combat score. */
  sc?: number;
  /** Soul points lit at the present star. */
  soulStar?: number;
  /** Rows of `hero_fetter` that are reached. */
  fetter?: number[];
  /** The troops that he leads now. */
  leapTrp?: number;
  /** 1: out with an army, held captive, dead. */
  w?: number;
  c?: number;
  d?: number;
  /** Stars whose reward of the biography is collected. */
  life?: number[];
  /** Open meridians, from the start of the line. */
  meridiansNum?: number;
  /** The main attributes, and the others. */
  attrBase?: Pair[];
  attrAttach?: Attributes;
  /** The same by where they come from: `k` is 1 for the hero's own, anything else for what is added. */
  attrs?: { k: number; v: Attributes }[];
  /** The skills that are open. */
  skills?: { id: number; level: number }[];
}

export interface LineUp {
  /** 0 for the default one. */
  id: number;
  name: string;
  /** Six slots, each empty, a hero, or a hero and his troops: "20001:500,,20008,,,". */
  hids: string;
}

export interface HeroUpdate {
  /** Heroes and line-ups that have changed. */
  hs?: HeroRecord[];
  ba?: LineUp[];
  /** After an advance or a star break: the hero as he was before. */
  ah?: HeroRecord;
  ob?: Reward[];
}

export interface AllHeroes extends Pick<HeroUpdate, 'hs' | 'ba'> {
  /** Offices (`k`) with the hero who holds each, and with what each gives. */
  ofs?: Pair[];
  ofv?: Pair[];
}

interface OneHero {
  hid: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    HERO_LOAD_REQ: Empty;
    HERO_LOAD_RES: AllHeroes;
    HERO_UPDATE_PUSH: HeroUpdate;
    HERO_STAR_BREAK_REQ: OneHero;
    HERO_STAR_BREAK_RES: HeroUpdate;
    HERO_STAR_ACTIVATE_REQ: OneHero;
    HERO_STAR_ACTIVATE_RES: HeroUpdate;
    HERO_ADVANCE_REQ: OneHero;
    HERO_ADVANCE_RES: HeroUpdate;
    HERO_EXERCISE_REQ: OneHero & { type: ExerciseType; exeId?: number };
    HERO_EXERCISE_RES: HeroUpdate;
    /** `fetterId` names the bond, not the row of one of its levels. */
    HERO_FETTER_REQ: OneHero & { fetterId: number };
    HERO_FETTER_RES: HeroUpdate;
    /** Type 1 raises the skill by one level. */
    HERO_SKILL_EXERCISE_REQ: OneHero & { type: number; skillId: number };
    HERO_SKILL_EXERCISE_RES: HeroUpdate;
    HERO_SKILL_POINT_RECOVER_REQ: Empty;
    HERO_SKILL_POINT_RECOVER_RES: HeroUpdate;
    HERO_REBIRTH_REQ: OneHero;
    HERO_REBIRTH_RES: HeroUpdate;
    HERO_GET_LIFEAWARD_REQ: OneHero & { star: number };
    HERO_GET_LIFEAWARD_RES: HeroUpdate;
    HERO_SAVE_BATTLE_ARRAY_REQ: LineUp;
    HERO_SAVE_BATTLE_ARRAY_RES: HeroUpdate;
    /** Recruits him from pieces. He comes with a push, before the reply. */
    HERO_COMPOUND_REQ: OneHero;
    HERO_COMPOUND_RES: Empty;
    HERO_USE_ITEM_UPGRADE_REQ: OneHero & { itemId: number; num: number };
    HERO_USE_ITEM_UPGRADE_RES: HeroUpdate;
    HERO_BEEFED_UP_REQ: { param: string };
    HERO_BEEFED_UP_RES: HeroUpdate;
    /** Channel 1 is the world's, 2 the alliance's. */
    HERO_SHARE_REQ: OneHero & { channel: number };
    HERO_SHARE_RES: Empty;
    /** Heroes of the player `aid`, "20001,20008". */
    HERO_LOOK_INFO_REQ: { aid: number; heros: string };
    HERO_LOOK_INFO_RES: { hs: HeroRecord[] };
    HERO_ORDER_REQ: { order: number };
    /** Opens his next meridian. */
    HERO_MERIDIANS_REQ: OneHero;
    HERO_MERIDIANS_RES: HeroUpdate;
    /** Makes `n` of the material `id`. */
    HERO_MERIDIANS_MATERIAL_REQ: { id: number; n: number };
    HERO_MERIDIANS_MATERIAL_RES: { ob: Reward[] };
    /** Makes `n` of the piece `target` out of the pieces `id`. */
    HERO_FRAGMENT_EXCHANGE_REQ: { id: number; n: number; target: number };
    HERO_FRAGMENT_EXCHANGE_RES: { ob?: Reward[] };
  }
}
