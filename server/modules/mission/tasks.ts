/** Which tasks a lord has, and how far he is with them. */
import { MissionType } from '#framework/ids/MissionType.ts';
import type { ChangedTask } from '#modules/mission/mission/messages.ts';
import type { Row } from '#resource/tables/load.ts';
import { Mode } from '#resource/tables/src/ids/goals.ts';
import { OpeningQuests } from '#resource/tables/src/ids/stages.ts';
import type { Lord } from '../../core/Lord.ts';
import { progressOf } from './progress.ts';

export interface Claims {
  /** Ids of main tasks, side tasks and achievements. */
  readonly claimed: Set<number>;
  /** Ids of today's tasks. */
  readonly today: Set<number>;
}

type TaskRow = Row<'id' | 'level' | 'mode' | 'goal' | 'num' | 'dropid'>;
type LineRow = TaskRow & Row<'type' | 'after'>;
export interface Task {
  readonly row: TaskRow;
  readonly entry: ChangedTask;
}

/** A lord of long standing has claimed all tasks that were fair for him this many levels ago. */
const levelsAgo = 10;

const lines = ({ tables }: Lord) => [...tables.rows('mission_base'), ...tables.rows('mission_achievement')];

/** The main task with which a lord appears. Old hands get one without a lesson, which no chance deed completes. */
function firstTaskOf(lord: Lord): number {
  if (lord.situation === 'new') return lord.record.preface === 0 ? OpeningQuests.arrival : OpeningQuests.naming;
  const isFit = ({ type, mode, level }: LineRow) =>
    type === MissionType.Mian && mode === Mode.train && Number(level) <= lord.record.lv;
  return Number(lines(lord).findLast(isFit)?.id);
}

export function claimedAtFirst(lord: Lord): Set<number> {
  const first = firstTaskOf(lord);
  const isPast = ({ id, type, level }: LineRow) =>
    type === MissionType.Mian ? Number(id) < first : Number(level) <= lord.record.lv - levelsAgo;
  return new Set(lines(lord).flatMap((row) => (isPast(row) ? row.id : [])));
}

/** The next task of each line, and the daily ones. Side tasks and daily ones wait for the level at which they can be done. */
export function tasksOf(lord: Lord, { claimed, today }: Claims): Task[] {
  const isFair = ({ level }: TaskRow) => Number(level) <= lord.record.lv;
  const isNext = (row: LineRow) =>
    !claimed.has(Number(row.id)) &&
    (!row.after || claimed.has(Number(row.after))) &&
    (row.type !== MissionType.Side || isFair(row));
  const taskOf = (row: TaskRow, ty: MissionType): Task => {
    const [id, tt] = [Number(row.id), Number(row.num)];
    const pg = progressOf(lord, row.mode, row, ty === MissionType.Daily ? lord.day : undefined);
    return { row, entry: { id, ty, pg, tt, ok: pg >= tt ? 1 : 0, get: today.has(id) ? 1 : 0 } };
  };
  return [
    ...lines(lord).flatMap((row) => (isNext(row) ? taskOf(row, row.type as MissionType) : [])),
    ...lord.tables.rows('mission_daily').flatMap((row) => (isFair(row) ? taskOf(row, MissionType.Daily) : [])),
  ];
}
