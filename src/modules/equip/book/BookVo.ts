import { toNumbers, toPairList } from '#common/cells/pairs.ts';
import type { AttrVo } from '../attributes/AttrVo.ts';
import { typedAttr } from '../attributes/typedAttr.ts';
import type { BookRecord } from './messages.ts';
import type { BookRow } from './rows.ts';

/** A book that somebody owns, or only its template: the book that pieces will make. */
export class BookVo {
  readonly tid: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  readonly quality: number;
  /** Its kind of troops, and its position from 1. */
  readonly arms: number;
  readonly position: number;
  /** The item that is its piece, and how many of them make it. */
  readonly pId: number;
  readonly pNum: number;
  /** Multiplies the silver that strengthening costs. */
  readonly sil: number;
  /** The attributes of a new book. */
  readonly pAttrs: readonly AttrVo[];

  /** As in `BookRecord`. */
  uid = '';
  lv = 0;
  re = 0;
  eq = 0;
  sc = 0;
  sp: BookRecord['sp'];
  rp: BookRecord['rp'];
  attrBase: readonly AttrVo[] = [];
  /** Values by attribute after the next strengthening, and after the next reform. */
  readonly strBase: Record<number, number> = {};
  readonly rfBase: Record<number, number> = {};
  private readonly shownAs: readonly number[];

  constructor(row: BookRow) {
    ({ id: this.tid, name: this.name, icon: this.icon, desc: this.desc, quality: this.quality } = row);
    ({ arms: this.arms, position: this.position, pieceid: this.pId, piece: this.pNum } = row);
    this.sil = Number(row.strengcoe);
    this.shownAs = toNumbers(row.show, ';');
    const values = toNumbers(row.initvalue, ';');
    this.pAttrs = this.attributes(
      toPairList(row.attrtypes, true).map(({ k }, at) => ({ id: k, val: values[at] ?? 0 })),
    );
  }

  refreshItemDataByService(record: BookRecord): void {
    ({ uid: this.uid, lv: this.lv, re: this.re, eq: this.eq, sp: this.sp, rp: this.rp } = record);
    this.sc = Math.round(record.sc);
    this.attrBase = this.attributes(record.att);
    for (const { id, val } of record.sp?.att ?? []) this.strBase[id] = val;
    for (const { id, val } of record.rp?.att ?? []) this.rfBase[id] = val;
  }

  private attributes(values: BookRecord['att']): AttrVo[] {
    return values.flatMap(({ id, val }, at) => typedAttr(id, val, this.shownAs[at]) ?? []);
  }
}
