import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { Spoil } from '#modules/modes/campaign/messages.ts';
import type { WarReportRecord } from '#modules/world/world/records/wire.ts';
import type { BossBloodFlyType } from './BossConst.ts';

/** A place by attacks, or by damage: then it has `d`. */
export interface BossRank {
  /** The lord. */
  id: number;
  /** The place, and the lord's name and server. */
  r: number;
  name: string;
  sn: string;
  /** Attacks, damage. */
  at?: number;
  d?: number;
}

/** What has changed; what is left out stays as it was. `cd`, `cds`, `atCd` and `muCd` are milliseconds from now. */
export interface BossUpdate {
  /** Until the boss comes; 0 while he is there. */
  cd?: number;
  /** What is left of each segment of his life, and its whole length in seconds. */
  cds?: number[];
  cdt?: number[];
  /** Until the next attack, and until the next storm. */
  atCd?: number;
  muCd?: number;
  /** The saved formation, by position. */
  arr?: Record<number, number>;
  /** 0 while the reward for the place by attacks, by damage or for the last blow was not claimed. */
  obAtk?: number;
  obDmg?: number;
  obOne?: number;
  /** 1: the lord has landed the last blow. */
  onePunch?: number;
  /** What that brings. */
  dropItem?: number;
  atk?: BossRank[];
  dmg?: BossRank[];
  /** The lord's places; 0 for none. */
  atr?: number;
  dr?: number;
  /** His attacks and his damage. */
  at?: number;
  d?: number;
  /** 1: attacks go out with the saved formation. */
  s?: number;
  /** The boss's army, and the troops that it has left. */
  bid?: number;
  b?: number;
  /** Who killed the last one: his hero, name and server. */
  k?: { h: number; n: string; sn: string };
  /** The boss's wings. */
  addon?: { fea?: number };
  /** What was gained. */
  ob?: Reward[];
}

/** What a single attack is answered with. */
export interface BossFight extends BossUpdate {
  rpt: BattleReport;
  rep?: WarReportRecord;
}

/** One fight of a storm. `d` 1: it has felled the boss. */
export interface BossBlow {
  d?: number;
  ob: Spoil[];
}

/** What another lord has done to the boss. */
export interface BossHit {
  /** The kind of blow, and its damage. */
  t: BossBloodFlyType;
  d: number;
  /** His name. */
  n?: string;
}

/** A hero on the boss's screen, and the lord whom he serves. */
export interface BossFighter {
  v: number;
  k: string;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BOSS_LOAD_REQ: Empty;
    BOSS_LOAD_RES: BossUpdate;
    BOSS_FIGHT_BOSS_REQ: { hids: string };
    BOSS_FIGHT_BOSS_RES: BossFight;
    BOSS_FIGHT_CD_REQ: { hids: string };
    BOSS_FIGHT_CD_RES: BossFight;
    BOSS_FIGHT_MULTI_REQ: { hids: string };
    BOSS_FIGHT_MULTI_RES: BossUpdate & { vos?: BossBlow[] };
    BOSS_ATKS_AWRD_REQ: Empty;
    BOSS_ATKS_AWRD_RES: BossUpdate;
    BOSS_DMG_AWARD_REQ: Empty;
    BOSS_DMG_AWARD_RES: BossUpdate;
    BOSS_ONEPUNCH_AWRD_REQ: Empty;
    BOSS_ONEPUNCH_AWRD_RES: BossUpdate;
    BOSS_RND_ARRANGE_REQ: Empty;
    BOSS_RND_ARRANGE_RES: { arr: BossFighter[] };
    BOSS_SKIP_ARRANGE_REQ: Empty;
    BOSS_SKIP_ARRANGE_RES: BossUpdate;
    BOSS_UPDATE_PUSH: BossUpdate;
    BOSS_HIT_PUSH: { hits: BossHit[] };
    BOSS_WARNING_PUSH: Empty;
  }
}
