import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { WarReportRecord } from '#modules/world/world/records/wire.ts';
import type { HeroExpEntry, Spoil } from '../messages.ts';

/** What a fight has brought one hero. */
export class HeroExpVo {
  readonly heroId;
  /** A monster who fought on the player's side. */
  readonly isNpc;
  readonly addHeroExp;
  readonly beforeExp;
  readonly afterExp;
  readonly beforeLv;
  readonly afterLv;

  constructor({ i, n, e, b, a, z, y }: HeroExpEntry) {
    this.heroId = i;
    this.isNpc = n === 1;
    this.addHeroExp = e;
    this.beforeExp = b;
    this.afterExp = a;
    this.beforeLv = z;
    this.afterLv = y;
  }
}

/** What the result screens show, and what their modes need to lead back: these add fields of their own. */
export interface FightResult {
  /** 1: won. */
  readonly w?: number;
  /** Stars. */
  readonly s?: number;
  readonly ps?: readonly Spoil[];
  readonly heroExp?: readonly HeroExpVo[];
  /** The lord before the fight. Without it his bar does not run. */
  readonly preAvatarInfo?: { readonly exp: number; readonly lv: number };
  /** The record for the report screen. */
  readonly rpm?: WarReportRecord;
  /** What was played. */
  readonly rpt?: BattleReport;
  /** Campaign: the chapter to return to. */
  readonly i?: number;
}
