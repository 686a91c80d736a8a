import { clock } from '#engine/clock.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import type { MissionType } from '#framework/ids/MissionType.ts';
import type { BaseRow, DailyRow, TaskRow } from './MissionConfig.ts';
import type { TaskEntry } from './messages.ts';

/** What all tasks have in common. */
export class MissionVo {
  readonly id: number;
  readonly mode: number;
  readonly dropId: number;
  /** Leads to where it is done: for `ShowUtils.jump`. */
  readonly linked: readonly string[];
  readonly desc: string;
  readonly sequence: number;
  readonly icon: string;
  curNum = 0;
  targetNum = 0;
  isFinished: 0 | 1 = 0;
  /** When the client has heard that, by the clock. */
  finishedAt = Number.NEGATIVE_INFINITY;
  isGetPrize: 0 | 1 = 0;

  constructor(row: TaskRow) {
    this.id = row.id;
    this.mode = row.mode ?? 0;
    this.dropId = row.dropid ?? 0;
    this.linked = row.linked?.split(':') ?? [];
    this.desc = row.describe ?? '';
    this.sequence = row.sequence ?? 0;
    this.icon = row.icon ?? '';
  }

  get state(): MissionState {
    if (!this.isFinished) return MissionState.NotFinish;
    return this.isGetPrize ? MissionState.HavedGet : MissionState.CanGet;
  }

  refresh({ pg, tt, ok, get }: TaskEntry): void {
    this.curNum = pg ?? this.curNum;
    this.targetNum = tt ?? this.targetNum;
    if (ok && !this.isFinished) this.finishedAt = clock.now();
    this.isFinished = ok ?? this.isFinished;
    this.isGetPrize = get ?? this.isGetPrize;
  }
}

/** A main task, a side task or an achievement. */
export class MissionBaseVo extends MissionVo {
  readonly type: MissionType;
  /** The step at which its tutorial begins again; 0 for none. */
  readonly guide: number;

  constructor(row: BaseRow) {
    super(row);
    this.type = row.type;
    this.guide = row.guide ?? 0;
  }
}

export class MissionDailyVo extends MissionVo {
  /** Activity points that it gives. */
  readonly score: number;

  constructor(row: DailyRow) {
    super(row);
    this.targetNum = row.num ?? 0;
    this.score = row.score ?? 0;
  }
}
