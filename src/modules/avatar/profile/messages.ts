import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';

/** The lord's record, as the server keeps it and sends changes of it. */
export interface AvatarInfo {
  id: number;
  /** Name. */
  n: string;
  lv: number;
  /** Inside the current level. */
  exp: number;
  /** Combat power. */
  s: number;
  /** VIP level and points. */
  v: number;
  vp: number;
  /** All that was spent on recharges, in money. */
  r: number;
  /** Purchases of each recharge product. */
  rs: Reward[];
  /** VIP levels whose pack was bought. */
  vipB: number[];
  /** VIP levels whose free gift is his, and whether he has taken it. */
  vipT: Reward[];
  /** Gold and coins, and whether they are spent without a question. */
  g: number;
  gc: number;
  gt: 0 | 1;
  gct: 0 | 1;
  /** Silver, wood, stone, iron, food: what can be robbed, and what is protected. */
  sil: number;
  w: number;
  st: number;
  i: number;
  f: number;
  psil: number;
  pw: number;
  pst: number;
  pi: number;
  pf: number;
  /** Troops at home. */
  inf: number;
  cav: number;
  arc: number;
  adv: number;
  /** Stamina, its maximum, seconds to the next refill, purchases today. */
  e: number;
  em: number;
  ecd: number;
  dBuy: number;
  /** The same for orders; their maximum stands in the tables. */
  shas: number;
  scd: number;
  sBuy: number;
  /** Prosperity, its maximum and level, seconds to the next refill. */
  pro: number;
  pm: number;
  plv: number;
  pcd: number;
  /** Soul balls and seconds to the next. */
  hz: number;
  hcd: number;
  /** Military rank, merit in all and today, ranks whose reward was taken. */
  mlv: number;
  mExpl: number;
  dMexpl: number;
  mlgs: number[];
  /** Prestige level. */
  pre: number;
  /** Talent points, spent ones too. */
  t: number;
  /** Portrait, frame (0 for none) and title (0 for none). */
  icon: number;
  wig: number;
  title: number;
  sign: string;
  /** Copper, jade and bullion. */
  cop: number;
  jade: number;
  git: number;
  /** Coins: expedition, arena, duel, share, tribe and honour coins; then battle flags. */
  epd: number;
  ac: number;
  kc: number;
  ic: number;
  te: number;
  mExpC: number;
  cpwc: number;
  /** Relic dust, chart silk, feather dust, soul dust, regalia thread, device parts. */
  atf: number;
  armor: number;
  fc: number;
  sc: number;
  gs: number;
  ds: number;
  /** Settings by their key. */
  ss: Setting[];
  /** Battle speed, 1 or 2. */
  spd: number;
  /** When the role was made, in milliseconds. */
  ct: number;
  /** 0 until the first chapter has been played. */
  preface: 0 | 1;
  /** 1 on the first login of a day. */
  fo: 0 | 1;
  /** The app was rated. */
  rating: 0 | 1;
  /** The profile of the platform was shared. */
  ep: 0 | 1;
  /** 0 before the first alliance. */
  jl: 0 | 1;
  /** The quest that asks for a name is done. */
  rm: 0 | 1;
}

export interface Setting {
  k: number;
  v: string | number;
}

/** What changes of the record; other keys keep their values. */
export type AvatarUpdate = Partial<AvatarInfo> & {
  /** One setting to store. */
  su?: Setting;
};

/** A portrait, frame or title that the lord owns. */
export interface OwnedPart {
  id: number;
  /** Seconds left when it was sent, -1 for ever. */
  ot: number;
}

export interface OwnedParts {
  /** Portraits, titles, frames. */
  is?: OwnedPart[];
  ts?: OwnedPart[];
  ws?: OwnedPart[];
}

export interface TalentPage {
  /** 0 to 2. */
  pIdx: number;
  /** 1 on the page in use. */
  ia?: 0 | 1;
  /** Learned talents with the row of the level reached. An empty list empties the page. */
  un?: { c: number; id: number }[];
}

/** Seconds that a talent skill still works, and still rests, when it was sent. */
export interface TalentRest {
  e: number;
  r: number;
}

export interface TalentUpdate {
  pages?: TalentPage[];
  /** The rest of each talent, by talent. */
  cds?: Record<string, TalentRest>;
}

interface Gained {
  ob?: Reward[];
}
interface Page {
  pIdx: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** The game's id at the channel. */
    AVATAR_LOAD_REQ: { gc?: string | number };
    AVATAR_LOAD_RES: AvatarInfo & {
      /** The server's time in milliseconds. */
      srvt: number;
      /** 1 when this load has made the role. */
      cr: 0 | 1;
    };
    AVATAR_UPDATE_PUSH: AvatarUpdate;
    AVATAR_LVUP_PUSH: AvatarUpdate & Gained & { lv: number };

    AVATAR_ACTOR_LOAD_REQ: Empty;
    AVATAR_ACTOR_LOAD_RES: OwnedParts;
    AVATAR_ICON_CHANGE_REQ: { id: number };
    AVATAR_ICON_CHANGE_RES: AvatarUpdate;
    /** The frame that is worn is taken off. */
    AVATAR_WIDGET_CHANGE_REQ: { id: number };
    AVATAR_WIDGET_CHANGE_RES: AvatarUpdate;
    AVATAR_TITLE_CHANGE_REQ: { id: number };
    AVATAR_TITLE_CHANGE_RES: AvatarUpdate;

    AVATAR_RENAME_REQ: { name: string };
    AVATAR_RENAME_RES: AvatarUpdate;
    AVATAR_RENAMEMISSION_REQ: { name: string };
    AVATAR_RENAMEMISSION_RES: AvatarUpdate;
    /** An empty text takes the signature away. */
    AVATAR_SIGN_CHANGE_REQ: { sign: string };
    AVATAR_SIGN_CHANGE_RES: AvatarUpdate;

    AVATAR_PRESTIGE_UP_REQ: { times: number };
    AVATAR_PRESTIGE_UP_RES: AvatarUpdate & { suc: 0 | 1 };
    AVATAR_MILITARYGET_REQ: { lv: number };
    /** All ranks whose reward was taken. */
    AVATAR_MILITARYGET_RES: Gained & { hasG: number[] };

    AVATAR_LOAD_TALENT_REQ: Empty;
    AVATAR_LOAD_TALENT_RES: TalentUpdate;
    AVATAR_UPGRADE_TALENT_REQ: Page & {
      /** The talent. */
      code: number;
      /** 1: as far as the points go. */
      isFull: 0 | 1;
    };
    AVATAR_UPGRADE_TALENT_RES: TalentUpdate;
    AVATAR_ACTIVITY_TALENTPAGE_REQ: Page;
    AVATAR_ACTIVITY_TALENTPAGE_RES: TalentUpdate;
    AVATAR_RESET_TALENTPAGE_REQ: Page;
    AVATAR_RESET_TALENTPAGE_RES: TalentUpdate;
    AVATAR_TALENT_PAGE_UNLOCK_PUSH: TalentUpdate;
    AVATAR_TALENT_PUSH: TalentUpdate;
    AVATAR_TALENT_USE_REQ: {
      tid: number;
      /** JSON: `exFrom`, `exTo`, `exNum` for an exchange, `name` for a search. */
      param?: string;
    };
    AVATAR_TALENT_USE_RES: TalentUpdate &
      Gained & {
        /** The place that was found; without one, the name of a lord who gathers nowhere. */
        pv?: { x: number; y: number };
        n?: string;
      };

    AVATAR_ENERGYBUY_REQ: { times: number };
    AVATAR_ENERGYBUY_RES: AvatarUpdate;
    AVATAR_ENERGY_REFRESH_REQ: Empty;
    AVATAR_ENERGY_REFRESH_RES: AvatarUpdate;
    AVATAR_SHAS_BUY_REQ: { times: number };
    AVATAR_SHAS_BUY_RES: AvatarUpdate;
    AVATAR_SHAS_REFRESH_REQ: Empty;
    AVATAR_SHAS_REFRESH_RES: AvatarUpdate;
    AVATAR_PROSPERITY_BUY_REQ: { percent: 10 | 50 | 100 };
    AVATAR_PROSPERITY_BUY_RES: AvatarUpdate;
    AVATAR_PROSPERITY_REFRESH_REQ: Empty;
    AVATAR_PROSPERITY_REFRESH_RES: AvatarUpdate;

    /** `v`: the VIP level whose pack is bought. */
    AVATAR_VIP_GIFT_BUY_REQ: { v: number };
    /** All VIP levels whose pack was bought. */
    AVATAR_VIP_GIFT_BUY_RES: Gained & { b: number[] };
    /** `v`: the VIP level whose gift is claimed. */
    AVATAR_FREE_VIPGIFT_REQ: { v: number };
    AVATAR_FREE_VIPGIFT_RES: Gained & { vipT: Reward[] };
    AVATAR_GET_RECHGOLD_REQ: { pid: number };
    AVATAR_GET_RECHGOLD_RES: { gold: number; give: number };
    /** A purchase has arrived: its product with the count of purchases, and what it brought. */
    AVATAR_RECHARGE_PUSH: { r: Reward; o: Reward[] };

    AVATAR_PLAYSPED_REQ: { spd: number };
    AVATAR_PLAYSPED_RES: AvatarUpdate;
    AVATAR_SETTINGUPDATE_REQ: Setting;
    AVATAR_SETTINGUPDATE_RES: AvatarUpdate;
    AVATAR_RATING_REWARD_REQ: Empty;
    AVATAR_RATING_REWARD_RES: AvatarUpdate;
    AVATAR_GUIDERECORD_REQ: { step: number };
    AVATAR_GUIDERECORD_RES: Empty;
    AVATAR_GUIDEFIGHT_REQ: Empty;
    /** The report of the battle. */
    AVATAR_GUIDEFIGHT_RES: { rpt: BattleReport };
    AVATAR_OFFDATA_PUSH: {
      /** Seconds away, stamina and orders gained. */
      t: number;
      ae: number;
      as: number;
      /** Produced and robbed. */
      res: Reward[];
      rob: Reward[];
    };
    SUBSCRIBE_LOAD_REQ: Empty;
    SUBSCRIBE_LOAD_RES: { subIds?: number[] };
    SUBSCRIBE_RESET_REQ: {
      tovUid: string;
      pkgCode: string | number;
      /** With commas. */
      subIds: string;
    };
    SUBSCRIBE_RESET_RES: Empty;

    /** Gold to change into coins. */
    AVATAR_CURRENCY_CONVERSION_REQ: { num: number };
    AVATAR_CURRENCY_CONVERSION_RES: Empty;
    /** 1 for gold, 2 for coins: asks again, or no more. */
    AVATAR_CANCEL_TIP_REQ: { type: 1 | 2 };
    AVATAR_CANCEL_TIP_RES: { gt?: 0 | 1; gct?: 0 | 1 };
  }
}
