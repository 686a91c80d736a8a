import { formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { InvadeWarVO, RebelStrikesMsg } from '../world/records/arrivals.ts';
import { CompensateMsg, HelpMsg, LeagueDepotMsg } from '../world/records/arrivals.ts';
import { CityWarMsg } from '../world/records/CityWarMsg.ts';
import { TaskMsg } from '../world/records/TaskMsg.ts';
import { CityWarType } from '../world/WorldConst.ts';
import { isOutward, TaskState } from '../world/WorldEnums.ts';

/** Whatever has a row in the list of armies. */
export type QueueRecord =
  TaskMsg | CityWarMsg | InvadeWarVO | HelpMsg | LeagueDepotMsg | CompensateMsg | RebelStrikesMsg;

/** How far a record is by now. */
interface Progress {
  /** From 0 to 1. */
  readonly share: number;
  /** On a button of the bottom bar, and in a row. */
  readonly short: string;
  readonly long: string;
  /** The progress does not change with time. */
  readonly isFixed?: true;
}

const Task = WorldTaskType;

const rallyTypes: readonly WorldTaskType[] = [
  Task.rebelboss,
  Task.nm_rebel,
  Task.nanman,
  Task.dongzhuo,
  Task.camp,
  Task.threeBoss,
];

export const isMoving = (state: TaskState): boolean => isOutward(state) || state === TaskState.back;

/** Whether an army stands still until its rally sets out. */
export const waitsForRally = ({ t, s, wt }: TaskMsg): boolean =>
  rallyTypes.includes(t) ||
  (t === Task.city && wt !== CityWarType.Single) ||
  (t === Task.leagueBuildTeamAttack && s !== TaskState.garrison);

const withWords = (words: number, share: number, short: string): Progress => ({
  share,
  short,
  long: App.tr(words) + short,
});

const running = (words: number, record: QueueRecord): Progress =>
  withWords(words, record.getCdPercent(), DateUtils.formatByType(record.getCd(), 10));

const marching = (state: TaskState, record: QueueRecord) => running(state === TaskState.back ? 3828 : 3827, record);

const fixed = (words: number): Progress => ({ share: 0, short: App.tr(words), long: App.tr(words), isFixed: true });

export function progressOf(record: QueueRecord): Progress {
  if (record instanceof TaskMsg) return isMoving(record.s) ? marching(record.s, record) : atTarget(record);
  if (record instanceof HelpMsg) return record.st === TaskState.garrison ? fixed(3831) : marching(record.st, record);
  if (record instanceof CityWarMsg) return running(record.ws === 1 ? 3851 : 3827, record);
  return running(record instanceof LeagueDepotMsg || record instanceof CompensateMsg ? 3828 : 3827, record);
}

function atTarget(task: TaskMsg): Progress {
  if (waitsForRally(task)) return running(3851, task);
  switch (task.t) {
    case Task.city:
      return fixed(3853);
    case Task.garrison:
    case Task.leagueBuildGrassion:
      return fixed(3831);
    case Task.theworld:
      return running(3831, task);
    case Task.mine:
    case Task.leagueMineCollect: {
      const most = task.getCarryMax();
      const carried = Math.min(task.getCarry(), most);
      const load = `${formatStock(carried)}/${formatStock(most)}`;
      return { share: most > 0 ? carried / most : 0, short: load, long: load };
    }
    case Task.leagueBuildCreate:
      return withWords(3845, task.getBuildPercent(), `${task.getBuildValue()}/${task.buildValueMax}`);
    case Task.leagueBuildAttack:
    case Task.leagueBuildTeamAttack:
      return withWords(3846, task.getBuildPercent(), String(task.getBuildValue()));
    default:
      return { share: 0, short: '', long: '' };
  }
}
