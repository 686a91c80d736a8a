import { type Pair, splitMuilt, toNumbers, toPair, toPairList } from '#common/cells/pairs.ts';
import type { Setting, SettingsTable } from '#resource/tables/src/ids/columns.ts';
import type { TableName } from '#resource/tables/src/ids/tables.ts';
import { type AdvanceRow, qualityColumns } from '../rows.ts';

/** Finds a row in any table, at the client or at the local server. */
type RowLookup = (table: TableName, key: string | number) => object | undefined;

/** What leaving a quality needs. */
interface QualityStep {
  readonly quality: number;
  readonly level: number;
  readonly costId: number;
  readonly costNum: number;
}

/** What each soul point of a star costs in pieces, and what the break to the next star costs. */
interface StarStep {
  readonly star: number;
  readonly pieceNum: number;
  readonly costId: number;
  readonly costNum: number;
}

/** Reads the steps by which heroes grow out of the cells that list them. Each cell is parsed once. */
export class GrowthSteps {
  private readonly parsed = new Map<string, unknown>();

  constructor(private readonly lookUp: RowLookup) {}

  row<Row>(table: TableName, key: string | number): Row | undefined {
    return this.lookUp(table, key) as Row | undefined;
  }

  setting<Table extends SettingsTable>(table: Table, key: Setting<Table>): string {
    return String(this.row<{ value?: string | number }>(table, key)?.value ?? '');
  }

  qualityStep(quality: number): QualityStep | undefined {
    const steps = this.once('qualityAdv', () =>
      this.entries('qualityAdv').map(([quality = 0, level = 0, costId = 0, costNum = 0]) => {
        return { quality, level, costId, costNum };
      }),
    );
    return steps.find((step) => step.quality === quality);
  }

  starStep(star: number): StarStep | undefined {
    const steps = this.once('soulAdv', () =>
      this.entries('soulAdv').map(([star = 0, pieceNum = 0, costId = 0, costNum = 0]) => {
        return { star, pieceNum, costId, costNum };
      }),
    );
    return steps.find((step) => step.star === star);
  }

  /** The quality at which the skill of a place opens; the first place is 0. */
  skillOpening(place: number): number | undefined {
    return this.once('openSkill', () => toNumbers(this.setting('hero_init', 'openSkill')))[place];
  }

  /** The quality at which the slot for a kind of gear opens. */
  gearOpening(kind: number): number | undefined {
    return this.once('openEquip', () => this.entries('openEquip')).find(([of]) => of === kind)?.[1];
  }

  /** Ids of a hero's exercises, by the quality at which they are done. */
  exercises(hero: number): ReadonlyMap<number, readonly number[]> {
    return this.once(`exercises ${hero}`, () => {
      const blocks = splitMuilt(this.advance(hero)?.heroexe ?? '', '|', ',');
      return new Map(blocks.map(([quality, ids]) => [Number(quality), toNumbers(ids, ';')]));
    });
  }

  /** The attribute of each soul point of a star. The hero list asks for one star of every hero: no others are parsed. */
  soulPoints(hero: number, star: number): readonly Pair[] {
    return this.once(`souls ${hero} ${star}`, () => {
      const cell = this.advance(hero)?.soulactattrs?.split('|')[star - 1];
      return cell ? splitMuilt(cell, ';', ',').map(([, pair = '']) => toPair(pair)) : [];
    });
  }

  /** The attributes that reaching a quality adds. */
  qualityBonus(hero: number, quality: number): Pair[] {
    const column = qualityColumns[quality - 2];
    return toPairList(column && this.advance(hero)?.[column]);
  }

  private advance(hero: number): AdvanceRow | undefined {
    return this.row('hero_advance', hero);
  }

  /** The numbers of each entry of a setting such as "1,3,31501:1;2,8,31501:2". */
  private entries(key: Setting<'hero_init'>): number[][] {
    const entries = this.setting('hero_init', key).split(';').filter(Boolean);
    return entries.map((entry) => entry.split(/[,:]/).map(Number));
  }

  protected once<Value>(key: string, parse: () => Value): Value {
    if (!this.parsed.has(key)) this.parsed.set(key, parse());
    return this.parsed.get(key) as Value;
  }
}
