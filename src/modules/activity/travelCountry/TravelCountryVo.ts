import { type Pair, splitMuilt, toPair, toPairList } from '#common/cells/pairs.ts';
import { type RankAward, StringUtils } from '#common/text/StringUtils.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { TravelBody, TravelCell, TravelPrize } from './messages.ts';

/** A version of the journey, a row of `activity_travel`. */
interface TravelRow {
  readonly freetimes: number;
  /** Price of a throw, "2:20". */
  readonly spend: string;
  /** What every throw brings besides, "30011:2". */
  readonly extra: string;
  /** What signs 1 to 6 say, then rain and the end of a round. */
  readonly [description: `desc${number}`]: string;
  readonly rankdesc: string;
  readonly reward: string;
  readonly mission: string;
  /** Goals by what they count: "1:Throw the die {0} times,2:…". */
  readonly task: string;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.TRAVEL_COUNTRY]: TravelRow;
  }
}

interface TravelTask {
  readonly id: string;
  /** What counts. */
  readonly index: number;
  readonly value: number;
  readonly items: readonly Pair[];
}

/** What a throw has won. */
interface TravelRecord {
  /** When the prize was won, in milliseconds. */
  readonly key: string;
  readonly reward: readonly TravelPrize[];
  /** 1 for the newest. */
  readonly index: number;
}

const mostRecords = 20;
export const lastCell = 24;

export class TravelCountryVo extends ActivityVo {
  /** Free throws that the lord has had. */
  freeTimes = 0;
  nowPos = 0;
  /** How often the last throws have moved nothing; 0 if the last one did. */
  stunTimes = 0;
  roadMap: readonly TravelCell[] = [];
  dice = 0;
  result: readonly TravelCell[] = [];
  target: NonNullable<TravelBody['target']> = {};
  targetClaim: NonNullable<TravelBody['targetClaim']> = {};
  records: readonly TravelRecord[] = [];
  travelTask: readonly TravelTask[] = [];
  travelAwards: readonly RankAward[] = [];

  override updateData(body: TravelBody): void {
    const version = this.parVer;
    super.updateData(body);
    if (this.parVer !== version) this.readTable();
    this.freeTimes = body.freeTimes ?? this.freeTimes;
    this.nowPos = body.nowPos ?? this.nowPos;
    this.stunTimes = (body.stunTimes ?? -1) + 1;
    this.roadMap = body.roadMap ?? this.roadMap;
    this.dice = body.dice || this.dice;
    // Where the lord stands was told without a throw: the last one no longer says where the next begins.
    this.result = body.result ?? (body.nowPos === undefined ? this.result : []);
    this.target = body.target ?? this.target;
    this.targetClaim = body.targetClaim ?? this.targetClaim;
    if (body.records) this.setRewardRecord(body.records);
  }

  /** The version that is played. */
  get row(): TravelRow | undefined {
    return ActivityConfig.getActivitySub(ActivityIds.TRAVEL_COUNTRY)?.[this.parVer];
  }

  private readTable(): void {
    const { row } = this;
    this.travelAwards = row ? StringUtils.initAwards(row.reward) : [];
    const goals = row ? splitMuilt(row.mission, '|', ',') : [];
    this.travelTask = goals.map(([id = '', index, value, items]) => ({
      id,
      index: Number(index),
      value: Number(value),
      items: toPairList(items),
    }));
  }

  /** The server may tell all of them once more. */
  private setRewardRecord(won: NonNullable<TravelBody['records']>): void {
    const known = new Set(this.records.map(({ key, reward }) => key + JSON.stringify(reward)));
    const fresh = Object.entries(won)
      .map(([key, reward]) => ({ key, reward }))
      .filter(({ key, reward }) => !known.has(key + JSON.stringify(reward)));
    this.records = [...this.records, ...fresh]
      .sort((a, b) => Number(b.key) - Number(a.key))
      .slice(0, mostRecords)
      .map(({ key, reward }, at) => ({ key, reward, index: at + 1 }));
  }

  /** Free throws that are left. */
  get freeLeft(): number {
    return this.actState === ActState.over ? 0 : Math.max(0, Number(this.row?.freetimes ?? 0) - this.freeTimes);
  }

  /** Where the next throw begins: behind the end of the road lies its beginning. */
  get start(): number {
    const end = this.result.at(-1)?.pos ?? this.nowPos;
    return end === lastCell ? 0 : end;
  }

  /** What a throw costs. */
  get price(): Pair {
    return toPair(this.row?.spend ?? '');
  }

  // ---- goals ----

  getTaskData = (index: number): number => this.target[index] ?? 0;

  getTaskReceiveFlag = (id: string): boolean => Boolean(this.targetClaim[id]);

  getTaskDesc(index: number): string | undefined {
    return splitMuilt(this.row?.task ?? '', ',', ':').find(([kind]) => Number(kind) === index)?.[1];
  }

  getRewardRecord = (key: string): readonly TravelPrize[] | undefined =>
    this.records.find((record) => record.key === key)?.reward;
}
