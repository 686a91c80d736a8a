import { product, sum } from '#common/text/decimals.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { AttrVo } from '../../attributes/AttrVo.ts';
import { typedAttr } from '../../attributes/typedAttr.ts';
import { rankOf } from '../../strengthen/materials.ts';
import type { SoulRecord } from '../messages.ts';
import type { SoulRow } from '../rows.ts';
import { featherTables } from './featherTables.ts';

/** A soul: one attribute that grows with its level, for a socket of wings. */
export class SoulVo {
  id = 0;
  uid = '';
  /** The uid of the wings in which it sits, and the socket. Empty in the depot. */
  w = '';
  pos = 0;
  /** Its level, and the experience towards the next one. */
  sl = 0;
  exp = 0;
  /** Experience that it gives to another soul. */
  offerExp = 0;
  /** The attribute that it gives at its level. */
  attr: AttrVo | undefined;

  readonly quality: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  readonly attrId: number;
  readonly attrType: AttrType;
  /** What it gives at level 0, and what each level adds. */
  readonly value: number;
  readonly growValue: number;

  constructor(record: SoulRecord) {
    const row: Partial<SoulRow> = featherTables.soul[record.i] ?? {};
    ({ quality: this.quality = 0, name: this.name = '', icon: this.icon = '', desc: this.desc = '' } = row);
    ({ attr: this.attrId = 0, attrtype: this.attrType = AttrType.VAL } = row);
    this.value = Number(row.value ?? 0);
    this.growValue = Number(row.growvalue ?? 0);
    this.update(record);
  }

  update({ i, u, fid, pos, sl, exp, sExp }: SoulRecord): void {
    this.id = i;
    this.uid = u ?? '';
    this.w = fid ?? '';
    this.pos = pos ?? this.pos;
    this.sl = sl ?? this.sl;
    this.exp = exp ?? this.exp;
    this.offerExp = sExp ?? this.offerExp;
    this.attr = typedAttr(this.attrId, sum(this.value, this.getGrowValue(this.sl)), this.attrType);
  }

  get rank(): number {
    return rankOf(this.quality, this.sl);
  }

  getGrowValue(levels: number): number {
    return product(this.growValue, levels);
  }
}
