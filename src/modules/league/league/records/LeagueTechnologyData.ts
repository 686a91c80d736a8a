import { Countdown } from '#common/time/Countdown.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { ScienceUpdate } from '../messages.ts';

export interface ScienceStage {
  readonly stage: number;
  readonly stageStr: string;
  readonly lastStage: number;
  readonly isLock: boolean;
}

/** How far the alliance's science has come, and what the player can give for it. `ScienceUpdate` explains the keys. */
export class LeagueTechnologyData {
  openStage = 0;
  leftDonateTimes = 0;
  todayGdDntTimes = 0;
  readonly donateLimit = LeagueConfig.getDonateTimesLimit();
  /** By how much the last donation was multiplied, if it was. */
  crit: number | undefined;
  private recoverCd = new Countdown(0);

  /** The sciences live as long as their tables: those of another alliance must not show in this one. */
  constructor() {
    for (const science of LeagueConfig.technology) science.refreshLeagueScienceVo({ l: 0, s: 0, e: 0, r: 0 });
  }

  updateTechnologyData({ s, d, gd, rcd, c, ss = [], us = [] }: ScienceUpdate): void {
    this.openStage = s ?? this.openStage;
    this.leftDonateTimes = d ?? this.leftDonateTimes;
    this.todayGdDntTimes = gd ?? this.todayGdDntTimes;
    this.crit = c;
    if (rcd !== undefined) this.recoverCd = new Countdown(rcd);
    for (const state of [...ss, ...us]) LeagueConfig.getLeagueScienceById(state.i)?.refreshLeagueScienceVo(state);
  }

  /** All stages up to the first that is still locked. */
  getScienceStages(): ScienceStage[] {
    const last = Math.min(LeagueConfig.getScienceStages(), this.openStage + 1);
    return Array.from({ length: last }, (_, at) => {
      const stage = at + 1;
      return { stage, stageStr: String(stage), lastStage: at, isLock: this.openStage < stage };
    });
  }

  /** The gold that the next donation of gold costs. */
  getMoneyCost = (): number => Number(LeagueConfig.getInitValue('goldNum')) * (this.todayGdDntTimes + 1);
  /** Seconds until the next chance to donate. */
  getRecoverDonateCd = (): number => this.recoverCd.left;
  getRecommendNum = (): number => LeagueConfig.technology.filter((science) => science.isRecommend).length;
  isCanRecommend = (): boolean => this.getRecommendNum() < LeagueConfig.getRecommendScienceLimit();
  isFullTimes = (): boolean => this.leftDonateTimes >= this.donateLimit;
  isCanLvUp = (): boolean => LeagueConfig.technology.some((science) => !science.getIsMaxLevel());
  getRedNum = (): number => (this.isFullTimes() && this.isCanLvUp() ? 1 : 0);
}
