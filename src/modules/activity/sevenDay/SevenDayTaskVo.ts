import { toNumbers } from '#common/cells/pairs.ts';
import type { GoalRow } from '../goalLists/GoalListVo.ts';
import type { SevenTaskType } from './SevenDayConst.ts';

/** A row of `activity_sevenday`. */
export interface SevenDayRow extends GoalRow {
  readonly day: number;
  /** Its tab, and the name of that. */
  readonly tasktype: SevenTaskType;
  readonly typename: string;
  readonly mode: number;
}

/** What the lord has done so far. */
interface Progress {
  readonly ms: readonly { readonly k: number; readonly v: number }[];
  readonly takes: readonly number[];
}

/** A goal of one of the days. */
export class SevenDayTaskVo {
  readonly taskId: number;
  readonly day: number;
  readonly taskType: SevenTaskType;
  readonly typeName: string;
  readonly num: number;
  /** Markup. */
  readonly describe: string;
  readonly mode: number;
  readonly dropId: number;
  /** Where it is worked on, as `ShowUtils.jump` takes it. */
  readonly linked: readonly number[] | undefined;

  constructor(
    row: SevenDayRow,
    private readonly progress: Progress,
  ) {
    this.taskId = row.taskid;
    this.day = row.day;
    this.taskType = row.tasktype;
    this.typeName = row.typename;
    this.num = row.num;
    this.describe = row.describe;
    this.mode = row.mode;
    this.dropId = row.dropid;
    this.linked = row.linked ? toNumbers(row.linked, ':') : undefined;
  }

  getPro(): number {
    return this.progress.ms.find(({ k }) => k === this.taskId)?.v ?? 0;
  }

  isFinish(): boolean {
    return this.getPro() >= this.num;
  }

  isGet(): boolean {
    return this.progress.takes.includes(this.taskId);
  }

  isCanGet(): boolean {
    return this.isFinish() && !this.isGet();
  }

  /** Lists are sorted by it: what can be claimed, what is open, what was claimed. */
  getState(): 1 | 2 | 3 {
    if (!this.isFinish()) return 2;
    return this.isGet() ? 3 : 1;
  }
}
