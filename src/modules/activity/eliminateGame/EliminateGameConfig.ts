import { type Pair, splitMuilt, toNumbers, toPairList } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRenderWithText } from '#common/items/widgets/CommIconRenderWithText.ts';
import type { RewardRecord } from '#common/rewards/CommGetRecordItem.ts';
import { product } from '#common/text/decimals.ts';
import { type RankAward, StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';

/** A version of the game, a row of `activity_eliminate`. Lists of three go by the kinds of pieces. */
interface EliminateRow {
  readonly currency?: number;
  /** Price of a play. */
  readonly spend?: number;
  /** How often each kind comes: "30,30,40". */
  readonly weight?: string;
  /** What every play brings besides: "31401:2". */
  readonly supply?: string;
  /** Rows of the ranking, and the least score for one. */
  readonly show?: number;
  readonly factor?: number;
  readonly freetimes?: number;
  readonly fragmen?: string;
  /** Prizes of a play and their drop, "1,240101;…", and the chance of each entry, "0.4,0.25;…". */
  readonly reward?: string;
  readonly show1?: string;
  /** The same for the jackpots, after the pieces that each takes: "50,1,240104;…". */
  readonly award?: string;
  readonly show2?: string;
  readonly rank?: string;
  readonly mission?: string;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.ELIMINATEGAME_ACT]: EliminateRow;
  }
}

export interface EliminateTask {
  readonly id: number;
  /** What counts: 1 to 3 pieces of that kind, 4 pieces at once, 5 plays, 6 what was spent. */
  readonly type: number;
  readonly value: number;
  readonly award: readonly Pair[];
}

/** With a name of two lines, and the chance below it. */
const iconHeight = 170;

/** What may come of a drop, each thing with its chance. */
function prizesOf(leftTip: string, drop: number, chances = ''): RewardRecord {
  const shares = toNumbers(chances);
  const itemList = ItemConfig.getDropById(drop).map((entry, at) => ({
    ...entry,
    text: App.tr(7704, product(shares[at] ?? 0, 100)),
  }));
  return { leftTip, itemList, render: CommIconRenderWithText, renderHeight: iconHeight };
}

/** "33.3%": with one digit behind the point, if it has any. */
const percent = (share: number): string => `${Number(share.toFixed(1))}%`;

const perMille = (part: number, whole: number): number => Math.round((part / whole) * 1000) / 10;

/** The version that is played. The record chooses it. */
export class EliminateGameConfig {
  static costData = { costID: 0, costNum: 0 };
  /** How often each kind comes, as texts. */
  static weight: readonly string[] = [];
  static supply: { readonly k: string; readonly v: string } = { k: '', v: '' };
  static show = 0;
  static factor = 0;
  static freetimes = 0;
  static fragmen: readonly string[] = [];
  /** By kind: what a play of it can bring, and its jackpot. */
  static jackpotObj: Readonly<Record<number, readonly RewardRecord[]>> = {};
  /** By kind: pieces for a jackpot. */
  static eliminateSumObj: Readonly<Record<number, number>> = {};
  static rankAwards: readonly RankAward[] = [];
  static taskRewards: readonly EliminateTask[] = [];

  static init(version: number): void {
    const row = ActivityConfig.getActivitySub(ActivityIds.ELIMINATEGAME_ACT)?.[version] ?? {};
    const { currency, spend, weight, supply, show = 0, factor = 0, freetimes = 0, fragmen, rank, mission } = row;
    if (currency && spend) EliminateGameConfig.costData = { costID: Number(currency), costNum: Number(spend) };
    if (weight) {
      const [a = 0, b = 0, c = 0] = toNumbers(weight);
      const [first, second] = [perMille(a, a + b + c), perMille(b, a + b + c)];
      EliminateGameConfig.weight = [first, second, 100 - first - second].map(percent);
    }
    if (supply) {
      const [k = '', v = ''] = supply.split(':');
      EliminateGameConfig.supply = { k, v };
    }
    assign(EliminateGameConfig, {
      show: Number(show),
      factor: Number(factor),
      freetimes: Number(freetimes),
      fragmen: fragmen?.split(',') ?? [],
      rankAwards: rank ? StringUtils.initAwards(rank) : [],
      taskRewards: mission ? splitMuilt(mission, '|', ',').map(taskOf) : [],
      ...jackpotsOf(row, fragmen?.split(',') ?? []),
    });
  }
}

const taskOf = ([id, type, value, award]: readonly string[]): EliminateTask => ({
  id: Number(id),
  type: Number(type),
  value: Number(value),
  award: toPairList(award),
});

function jackpotsOf({ reward, show1, award, show2 }: EliminateRow, names: readonly string[]) {
  if (!(reward && show1 && award && show2)) return { jackpotObj: {}, eliminateSumObj: {} };
  const [chances, rareChances] = [show1.split(';'), show2.split(';')];
  const jackpots = splitMuilt(award, ';', ',').map((each) => each.map(Number));
  const rows = splitMuilt(reward, ';', ',').map(([times, drop], at) => {
    const play = prizesOf(App.tr(20616, names[at], times), Number(drop), chances[at]);
    const [pieces = 0, rareTimes = 0, rareDrop = 0] = jackpots[at] ?? [];
    if (!jackpots[at]) return [play];
    return [play, prizesOf(App.tr(20617, pieces, names[at], rareTimes), rareDrop, rareChances[at])];
  });
  return {
    jackpotObj: Object.fromEntries(rows.map((each, at) => [at + 1, each])),
    eliminateSumObj: Object.fromEntries(jackpots.map(([pieces = 0], at) => [at + 1, pieces])),
  };
}
