import { Countdown } from '#common/time/Countdown.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { LeagueBuildType } from '../LeagueEnums.ts';
import type { BuildingRecord } from './wire.ts';

/** A building of the player's alliance in the world. Of each row of its tables an alliance has one at most. */
export class LeagueBuildVo {
  id = 0;
  p: Point = { x: 0, y: 0 };
  type = 0 as LeagueBuildType;
  tid = 0;
  progress = 0;
  complete = false;
  /** Countdown until the building is pulled down. Absent unless somebody has ordered it. */
  private delCd: Countdown | undefined;
  /** Countdown until the building falls to ruin, if it does. */
  private extCd: Countdown | undefined;

  constructor(record: BuildingRecord) {
    this.update(record);
  }

  update({ id, p, type, tid, progress, complete, delCd, extCd }: BuildingRecord): void {
    this.id = id;
    this.p = p;
    this.type = type as LeagueBuildType;
    this.tid = tid;
    this.complete = complete === 1;
    if (progress !== undefined) this.progress = Math.floor(progress);
    this.delCd = delCd === undefined ? undefined : new Countdown(delCd);
    this.extCd = extCd === undefined ? undefined : new Countdown(extCd);
  }

  getId = (): number => this.id;
  getTid = (): number => this.tid;
  getPoint = (): Point => this.p;
  getType = (): LeagueBuildType => this.type;
  getProgress = (): number => this.progress;
  getIsComplete = (): boolean => this.complete;
  getIsDel = (): boolean => !!this.delCd;
  getIsExt = (): boolean => !!this.extCd;
  /** Milliseconds, as the next. */
  getDelCd = (): number => this.delCd?.millisecondsLeft ?? 0;
  getExtCd = (): number => this.extCd?.millisecondsLeft ?? 0;

  /**
   * Whether the building's time has run out. One that is being pulled down does not fall to ruin before; one that is
   * being built stays.
   */
  isGone = (): boolean => this.complete && (this.delCd ?? this.extCd)?.millisecondsLeft === 0;
}
