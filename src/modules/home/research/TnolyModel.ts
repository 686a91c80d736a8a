import { PushUtils } from '#common/notifications/PushUtils.ts';
import { TipsConst } from '#common/notifications/TipsConst.ts';
import { isValue } from '#common/records/copyTab.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { lockOf } from './conditions.ts';
import type { ResearchUpdate } from './messages.ts';
import { type CollegeRow, ScienceConfig, type ScienceRow } from './ScienceConfig.ts';
import { studyTime } from './studyTime.ts';
import { TnolyConst } from './TnolyConst.ts';

/** A study that the player knows, with the row of the level that he has reached. */
interface KnownScience {
  readonly id: number;
  tid: number;
}

/** How far a study is. */
export interface TnolyStatus {
  /** 0 while it is locked. */
  readonly level: number;
  readonly unlock: boolean;
  readonly fullLv: boolean;
  readonly isResching: boolean;
}

const listeners = [
  ViewConst.TnolyMainView,
  ViewConst.TnolyTreeView,
  ViewConst.TnolyResearchView,
  ViewConst.TnolySpeedView,
  ViewConst.HomeBase,
  ViewConst.SpeedUp,
  ViewConst.HomeHead,
  ViewConst.OverView,
] as const;

/** What the scholars know, and what they study now. */
export class TnolyModel extends BaseModel {
  /** Row of the level that is being studied; 0 for none. */
  ns = 0;
  /** Seconds of study that were left at `lastLoadTime`. */
  cd = 0;
  /** In milliseconds: by whole seconds the end would be asked for before the server sees it. */
  lastLoadTime: number | undefined;
  /** 1 while the study can be shortened for free. */
  free = 0;
  /** 0 while the alliance has not been asked for help. */
  reqHelp: number | undefined;
  sciences: KnownScience[] = [];

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(...listeners);
  }

  // ---- what the server says ----

  loadData(body: ResearchUpdate): void {
    this.ns = 0;
    this.cd = 0;
    this.free = 0;
    this.sciences = [];
    this.refreshData(body);
  }

  refreshData({ ns, cd, free, rh, sciences = [] }: ResearchUpdate): void {
    if (isValue(ns)) this.ns = ns;
    if (isValue(cd)) {
      this.cd = cd;
      this.lastLoadTime = DateUtils.getTime();
      this.updateTipsPushTech();
    }
    if (isValue(free)) this.free = free;
    if (isValue(rh)) this.reqHelp = rh;
    for (const { id, tid } of sciences) {
      const known = this.getHadTnolyById(id);
      if (known) known.tid = tid;
      else this.sciences.push({ id, tid });
    }
    this.controller?.applyFunc(this.isResearching() ? TnolyConst.openTnolyTimer : TnolyConst.closeTnolyTimer);
  }

  /** The device tells the player when the study is over. */
  updateTipsPushTech(): void {
    const left = this.getLeftTime();
    if (left > 0) PushUtils.setAlarmNotif(TipsConst.tech, left);
    else PushUtils.delAlarmNotif(TipsConst.tech);
  }

  // ---- the running study ----

  isResearching(): boolean {
    return this.ns !== 0;
  }

  /** Whether the scholars have nothing to do, though there is something to study. */
  isIdle(): boolean {
    return !this.isResearching() && this.getRecommendTnoly() !== undefined;
  }

  /** Seconds that are left by now. */
  getLeftTime(): number {
    const now = DateUtils.getTime();
    return Math.max(0, Math.ceil(this.cd - (now - (this.lastLoadTime ?? now)) / 1000));
  }

  /** Whether a study's time is over and the server has not been told yet. */
  isTnolyFinished(): boolean {
    return this.isResearching() && this.getLeftTime() === 0;
  }

  isHaveFreeSpeed(): boolean {
    return this.free === 1;
  }

  getFinishTnoly(): ScienceRow | undefined {
    return ScienceConfig.getScienceByColllege(this.ns);
  }

  getResearchingTotalTime(): number {
    return this.getResearchTime(this.getFinishTnoly()?.id ?? 0);
  }

  // ---- any study ----

  getHadTnolyById(science: number): KnownScience | undefined {
    return this.sciences.find(({ id }) => id === science);
  }

  private reached(science: number): CollegeRow | undefined {
    return ScienceConfig.getScienceLvUpData(this.getHadTnolyById(science)?.tid ?? 0);
  }

  getTnolyLv(science: number): number {
    return this.reached(science)?.sciencelv ?? 0;
  }

  private next(science: number): CollegeRow | undefined {
    const levels = ScienceConfig.getTnolyLvData(science);
    const reached = this.reached(science);
    return reached ? levels.find(({ sciencelv }) => sciencelv === reached.sciencelv + 1) : levels[0];
  }

  /** Seconds that the next level takes, not rounded; 0 behind the last one. */
  getResearchTime(science: number): number {
    return studyTime(this.next(science)?.uptime ?? 0);
  }

  /** What the first level asks for: it alone decides whether a study is open. */
  private getFirstLock(science: number) {
    return lockOf(ScienceConfig.getTnolyLvData(science)[0], (other) => this.getTnolyLv(other));
  }

  /** Why the next level can't be studied. */
  getLock(science: number) {
    return this.getFirstLock(science) ?? lockOf(this.next(science), (other) => this.getTnolyLv(other));
  }

  getIsTnolyUnLocked(science: number): boolean {
    return !this.getFirstLock(science);
  }

  getIsTnolyFullLv(science: number): boolean {
    return (ScienceConfig.getScienceById(science)?.maxlv ?? 0) <= this.getTnolyLv(science);
  }

  /** With `false` a study that runs is shown like any other. */
  getTnolyStatus(science: number, marksRunning = true): TnolyStatus {
    const unlock = this.getIsTnolyUnLocked(science);
    return {
      unlock,
      level: unlock ? this.getTnolyLv(science) : 0,
      fullLv: unlock && this.getIsTnolyFullLv(science),
      isResching: unlock && marksRunning && this.getFinishTnoly()?.id === science,
    };
  }

  /** What the steward would study next: if possible something that lacks no more than resources. */
  getRecommendTnoly(): ScienceRow | undefined {
    const open = ScienceConfig.getAllTnolys().filter(
      ({ id }) => this.getIsTnolyUnLocked(id) && !this.getIsTnolyFullLv(id),
    );
    return open.find(({ id }) => !this.getLock(id)) ?? open[0];
  }

  /** What all that is known adds to the lord's power. */
  getTnolyStrength(): number {
    return this.sciences.reduce((sum, { tid }) => sum + (ScienceConfig.getScienceLvUpData(tid)?.strength ?? 0), 0);
  }
}

registerClass('TnolyModel', TnolyModel);
