import { App } from '#framework/App.ts';
import { feedValue, gatheredExp } from '../strengthen/levelRules.ts';
import { rankOf } from '../strengthen/materials.ts';
import { ArmorTables } from './ArmorTables.ts';
import { type ArmorRow, chartValue } from './armorRules.ts';
import type { ArmorRecord } from './messages.ts';

/** A formation chart. */
export class ArmorVo {
  /** As in `ArmorRecord`. */
  i = 0;
  u = '';
  sl = 0;
  exp = 0;
  qua = 0;
  /** The position at which it is worn, 0 for none. The model keeps it. */
  pos = 0;

  constructor(record: ArmorRecord) {
    this.update(record);
  }

  update({ i, u, sl, exp, qua }: ArmorRecord): void {
    this.i = i;
    this.u = u;
    this.sl = sl;
    this.exp = exp;
    this.qua = qua;
  }

  get row(): ArmorRow | undefined {
    return ArmorTables.getBaseData(this.i);
  }

  /** 1 while it is worn. */
  get w(): number {
    return this.pos ? 1 : 0;
  }

  /** The slot that it fits. */
  get index(): number {
    return this.row?.location ?? 0;
  }

  get rank(): number {
    return rankOf(this.qua, this.sl);
  }

  get value(): number {
    return chartValue(this.row, this.sl);
  }

  /** The chart's attribute in words. */
  get attr(): string {
    return this.row ? ArmorTables.getAttrText(this.row, this.value) : '';
  }

  /** "At place 3"; empty for a free one. */
  get wornText(): string {
    return this.pos ? App.tr(20401, this.pos) : '';
  }

  isFullLv(): boolean {
    return this.sl >= ArmorTables.getLadder(this.qua).cap;
  }

  /** The experience that it gives as a material. */
  getCurLvExpMax(): number {
    const gathered = gatheredExp(this.sl, this.exp, ArmorTables.getLadder(this.qua).need);
    return feedValue(Number(this.row?.exp ?? 0), gathered, ArmorTables.getEquipStrprob());
  }
}
