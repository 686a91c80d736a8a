import { formatCount } from '#common/text/numbers.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable } from '#modules/build/build/records/details.ts';
import type { BaseRow } from '#modules/build/build/tables/rows.ts';
import type { StorageUpdate } from './messages.ts';

/** Where the record keeps what the server tells. */
const fields = {
  wp: 'oputWood',
  sp: 'oputStone',
  ip: 'oputIron',
  fp: 'oputFood',
  silp: 'oputSilver',
  sw: 'stoWood',
  sst: 'stoStone',
  si: 'stoIron',
  sf: 'stoFood',
  ss: 'stoSilver',
  st: 'volume',
  pt: 'protect',
} as const satisfies Record<keyof StorageUpdate, string>;

/** The warehouse: what the city yields, what it can hold, and what no enemy can take. */
export class StorageVo extends BuildVo {
  /** The city's output in an hour. */
  declare oputWood: number;
  declare oputStone: number;
  declare oputIron: number;
  declare oputFood: number;
  declare oputSilver: number;
  /** How much of each it can hold; `stoWood`, `stoStone` and `stoIron` take the place of the table's factors. */
  declare stoFood: number;
  declare stoSilver: number;
  /** The warehouse's own part of that. */
  declare volume: number;
  /** How much of each is safe from plunder. */
  declare protect: number;

  constructor(row?: Partial<BaseRow>) {
    super(row);
    for (const field of Object.values(fields)) this[field] = 0;
  }

  updateData(body: StorageUpdate | undefined): void {
    for (const [key, value] of Object.entries(body ?? {})) {
      const field = fields[key as keyof StorageUpdate];
      if (field && value >= 0) this[field] = value;
    }
  }

  /** What a level holds, and what it protects, with the gains of rebuilding. */
  private valuesAt(level: number): [capacity: number, protection: number] {
    const { storage = 0, protect = 0 } = BuildConfig.getBuildDataByLv(level) ?? {};
    const [, , room = 0, safety = 0] = BuildConfig.getReformData(this.type, this.rl) ?? [];
    return [Math.round(this.stoFarm * storage * (1 + Number(room))), Math.round(protect * (1 + Number(safety)))];
  }

  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const values = level > 0 ? this.valuesAt(level) : [];
    return (this.introduction ?? []).map((key, at) => ({ key, value: values[at] ?? 0 }));
  }

  protected override makeMoreInfo(): LevelCells[] {
    return levelTable(this, ({ id }) => this.valuesAt(id).map((value) => formatCount(value)));
  }
}
