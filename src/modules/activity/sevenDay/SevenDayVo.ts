import { ItemConfig } from '#common/items/ItemConfig.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { SevenDayBody } from './messages.ts';
import type { SevenTaskType } from './SevenDayConst.ts';
import { type SevenDayRow, SevenDayTaskVo } from './SevenDayTaskVo.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.SEVENDAY]: SevenDayRow;
  }
}

export class SevenDayVo extends ActivityVo {
  /** How many days are open. */
  od = 0;
  /** Counts by goal. */
  ms: readonly Reward[] = [];
  /** The goals whose rewards were claimed. */
  takes: readonly number[] = [];
  /** How many goals are reached. */
  bn = 0;
  /** Not 0: the last chest was opened. */
  bg = 0;
  private all: readonly SevenDayTaskVo[] | undefined;

  override updateData(body: SevenDayBody): void {
    super.updateData(body);
    this.od = body.od ?? this.od;
    this.takes = body.takes ?? this.takes;
    this.bn = body.bn ?? this.bn;
    this.bg = body.bg ?? this.bg;
    this.ms = body.ms ?? this.ms;
    if (body.mUp) this.ms = [...new Map([...this.ms, ...body.mUp].map((count) => [count.k, count])).values()];
  }

  /** The tasks of the event's version, made when they are first asked for. */
  get tasks(): readonly SevenDayTaskVo[] {
    this.all ??= Object.values(ActivityConfig.getActivitySub(ActivityIds.SEVENDAY) ?? {})
      .filter(({ ver }) => ver === this.parVer)
      .map((row) => new SevenDayTaskVo(row, this));
    return this.all;
  }

  get maxBox(): number {
    return this.tasks.length;
  }

  /** The last day. */
  get ad(): number {
    return Math.max(0, ...this.tasks.map((task) => task.day));
  }

  getTasks(day: number, type: SevenTaskType): SevenDayTaskVo[] {
    return this.tasks.filter((task) => task.day === day && task.taskType === type);
  }

  getNamesByDay(day: number, types: readonly SevenTaskType[]): string[] {
    return types.map((type) => this.getTasks(day, type)[0]?.typeName ?? '');
  }

  getRedNumByDay(day: number): number {
    return Number(this.tasks.some((task) => task.day === day && task.isCanGet()));
  }

  getRedNumBytype(day: number, type: SevenTaskType): number {
    return Number(this.getTasks(day, type).some((task) => task.isCanGet()));
  }

  /** On how many of the open days something can be claimed. */
  getRedNum(): number {
    return new Set(this.tasks.filter((task) => task.day <= this.od && task.isCanGet()).map((task) => task.day)).size;
  }

  /** When the last chest opens; nothing once it can be opened. */
  getBoxCdStr(): string {
    const left = this.getActivityLeftCD();
    return left > 0 ? App.tr(5603, DateUtils.formatByType(1000 * left, left > 86_400 ? 7 : 5)) : '';
  }

  /** What lies in the last chest. */
  getItemList = () => ItemConfig.getDropById(ItemConfig.getItemData(Number(this.otherParam))?.dropid ?? 0);
}
