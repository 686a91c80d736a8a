import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameInText } from '#common/items/nameInText.ts';
import type { RewardRecord } from '#common/rewards/CommGetRecordItem.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { Cell } from './board.ts';
import { EliminateGameConfig, type EliminateTask } from './EliminateGameConfig.ts';
import type { EliminateGameBody, Prize, ServerCell, ServerMove } from './messages.ts';

/** A piece falls from one place to another. A new one has no place before. */
export interface ChessMove {
  readonly ord: Cell | null;
  readonly now: Cell;
}

interface WonAt {
  /** In milliseconds. */
  readonly time: number;
  readonly itemList: RewardRecord['itemList'];
}

/** Titles of the tasks by what they count. */
const titles = { once: 20625, plays: 20626, spent: 20627, pieces: 20624 } as const;
const atOnce = 4;
const mostRecords = 20;

const cellOf = (cell: Partial<ServerCell> | undefined): Cell | null =>
  cell?.raw === undefined ? null : ({ row: cell.raw, col: cell.col, type: cell.color } as Cell);

export const moveOf = ({ k, v }: ServerMove): ChessMove => ({ ord: cellOf(k), now: cellOf(v) as Cell });

/** What was won, as icons show it. Gear comes with the record of the very piece. */
export const wonItem = ({ k: id, v: c, eq, fv }: Prize) => {
  const serverVo = eq ?? fv;
  return { id, c, ...(serverVo && { serverVo }) };
};

export class EliminateGameVo extends ActivityVo {
  chessList: readonly Cell[] = [];
  /** How the pieces fell after the last play. */
  chessObjList: readonly ChessMove[] = [];
  rewardRecord: readonly WonAt[] = [];
  /** Tasks whose rewards were claimed, and how far the lord is with each type of task. */
  finishObj: NonNullable<EliminateGameBody['targetClaim']> = {};
  completionObj: NonNullable<EliminateGameBody['target']> = {};
  score = 0;
  usedFreeTime = 0;

  override updateData(body: EliminateGameBody): void {
    const version = this.parVer;
    super.updateData(body);
    if (this.parVer !== version) EliminateGameConfig.init(this.parVer);
    const { gameBoard, drop, fill, rewardRecord = {}, targetClaim, target, point, usedFreeTime } = body;
    if (gameBoard) this.chessList = gameBoard.flatMap((cell) => cellOf(cell) ?? []);
    if (drop && fill) this.chessObjList = [...drop, ...fill].map(moveOf);
    for (const [time, prizes] of Object.entries(rewardRecord))
      this.keep({ time: Number(time), itemList: prizes.map(wonItem) });
    this.finishObj = targetClaim ?? this.finishObj;
    this.completionObj = target ?? this.completionObj;
    this.score = point ?? this.score;
    this.usedFreeTime = usedFreeTime ?? this.usedFreeTime;
  }

  /** The server may tell all of them once more. */
  private keep(won: WonAt): void {
    const isKnown = this.rewardRecord.some(
      ({ time, itemList }) => time === won.time && JSON.stringify(itemList) === JSON.stringify(won.itemList),
    );
    if (!isKnown) this.rewardRecord = [...this.rewardRecord, won];
  }

  /** Free plays that are left. */
  getFreeTime = (): number => Math.max(0, EliminateGameConfig.freetimes - this.usedFreeTime);

  /** What he has won, the newest first. */
  getRewardRecord = (): RewardRecord[] =>
    this.rewardRecord
      .toSorted((a, b) => b.time - a.time)
      .slice(0, mostRecords)
      .map(({ time, itemList }, at) => ({
        leftTip: App.tr(20623, at + 1, DateUtils.formatByType(time, 12), ItemConfig.getItemName(itemList[0]?.id ?? 0)),
        itemList,
        showAttr: true,
      }));

  // ---- tasks ----

  private progress = (type: number): number => this.completionObj[type] ?? 0;

  private stateOf = ({ id, type, value }: Pick<EliminateTask, 'id' | 'type' | 'value'>): AwardState =>
    claimState(!!this.finishObj[id], this.progress(type) >= value);

  isHasTask = (): number =>
    Number(EliminateGameConfig.taskRewards.some((task) => this.stateOf(task) === AwardState.CAN_GET));

  getDataByTaskID(id: number, type: number, value: number) {
    const count = this.progress(type);
    const isDone = count >= value;
    // A task that asks for a number of pieces at once has no steps: it is done, or not.
    const [reached, goal] = type === atOnce ? [Number(isDone), 1] : [count, value];
    return {
      awardState: this.stateOf({ id, type, value }),
      titleLb: titleOf(type, value),
      way: { reached, goal },
    };
  }
}

function titleOf(type: number, value: number): string {
  const { fragmen, costData } = EliminateGameConfig;
  if (type < atOnce) return App.tr(titles.pieces, value, fragmen[type - 1]);
  if (type === atOnce) return App.tr(titles.once, value);
  if (type === 5) return App.tr(titles.plays, value);
  return App.tr(titles.spent, nameInText(costData.costID), formatCount(value));
}
