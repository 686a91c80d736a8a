import { type Pair, str2kv, sumListItem } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { AwardsType } from './WarOrderConst.ts';

export interface QuestRow {
  readonly id: number;
  readonly ver: number;
  readonly week: number;
  readonly describe: string;
  /** What it takes to finish it once, and how often it can be finished. */
  readonly num: number;
  readonly complete: number;
  /** "35001:40" */
  readonly reward: string;
  /** Where it is done: "1:103". */
  readonly linked?: string;
}
export interface LevelRow {
  readonly ver: number;
  readonly level: number;
  /** From this level to the next. */
  readonly exp: number;
  readonly award: string;
  readonly exaward: string;
  /** Set: the level is shown to those who are still below it. */
  readonly show?: number;
}
export interface PassRow {
  readonly ver: number;
  readonly type: number;
  readonly desc: string;
  /** Its product for each channel: "0:24;2:224". */
  readonly recharge: string;
}
export interface GoodRow {
  readonly id: number;
  readonly ver: number;
  readonly shopnum: string;
  readonly cost: string;
}

interface SeasonTables {
  readonly missions: readonly QuestRow[];
  readonly levels: readonly LevelRow[];
  readonly passes: readonly PassRow[];
  readonly goods: readonly GoodRow[];
}

export interface SumOfAwards {
  readonly itemId: number;
  readonly num: number;
  readonly qua: number;
}

/** What the tables say of one version of the pass. */
export class Season {
  /** The quests of each week, by ascending ids. */
  readonly weeks = new Map<number, readonly QuestRow[]>();
  readonly levels: ReadonlyMap<number, LevelRow>;
  readonly passes: readonly PassRow[];
  readonly goods: readonly GoodRow[];
  private readonly sums = new Map<AwardsType, readonly SumOfAwards[]>();

  constructor(version: number, { missions, levels, passes, goods }: SeasonTables) {
    const own = <Row extends { readonly ver: number }>(rows: readonly Row[]) =>
      rows.filter(({ ver }) => Number(ver) === version);
    for (const quest of sortedBy(own(missions), ({ id }) => id))
      this.weeks.set(quest.week, [...(this.weeks.get(quest.week) ?? []), quest]);
    this.levels = new Map(own(levels).map((row) => [row.level, row]));
    this.passes = own(passes);
    this.goods = sortedBy(own(goods), ({ id }) => id);
  }

  /** Levels begin with 0. */
  get maxLevel(): number {
    return this.levels.size - 1;
  }

  /** All rewards of a track, the best things first. */
  sumOf(track: AwardsType): readonly SumOfAwards[] {
    const known = this.sums.get(track);
    if (known) return known;
    const things: Pair[] = [...this.levels.values()].flatMap(({ award, exaward }) =>
      str2kv(track === AwardsType.Base ? award : exaward),
    );
    const sums = sumListItem(things).map(({ k, v }) => ({
      itemId: k,
      num: v,
      qua: ItemConfig.getItemData(k)?.quality ?? 0,
    }));
    const sorted = sortedBy(
      sums,
      ({ qua }) => -qua,
      ({ itemId }) => -itemId,
    );
    this.sums.set(track, sorted);
    return sorted;
  }
}
