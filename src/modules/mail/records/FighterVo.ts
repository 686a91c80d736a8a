/*
 * Holds the values of one fighter, with zeros for what the record does not bring. `FightVo` reads
 * `tx` and `tl` directly for its sums, so these two must stay numbers.
 */
import { assign } from '#engine/assign.ts';
import type { FighterRecord } from './wire.ts';

/** A hero or monster in a report. `FighterRecord` explains the fields. */
export class FighterVo {
  id = 0;
  isNpc = 0;
  p = 0;
  lv = 0;
  st = 0;
  q = 0;
  mer = 0;
  sc = 0;
  tx = 0;
  to = 0;
  tl = 0;
  d = 0;
  s = 0;
  c = 0;
  /**
   * `declare` creates no property, so a new fighter has no `addon` until a record brings one.
   * Until then `getFeatId` gives undefined.
   */
  declare addon?: { fea?: number };

  constructor(record: FighterRecord) {
    this.update(record);
  }

  update(record: FighterRecord): void {
    assign<FighterVo>(this, record);
  }

  getId(): number {
    return this.id;
  }

  /**
   * Exactly 1 marks an NPC; the initial 0 does not.
   */
  getIsNpc(): boolean {
    return this.isNpc === 1;
  }

  getPos(): number {
    return this.p;
  }

  getLv(): number {
    return this.lv;
  }

  getStar(): number {
    return this.st;
  }

  getQuality(): number {
    return this.q;
  }

  getScore(): number {
    return this.sc;
  }

  getFeatId(): number | undefined {
    return this.addon?.fea;
  }

  getTroopsMax(): number {
    return this.tx;
  }

  getTroops(): number {
    return this.to;
  }

  getTl(): number {
    return this.tl;
  }

  getLose(): number {
    return this.tl;
  }

  /** Troops left when the fight is over. */
  getcurPower(): number {
    return this.tx - this.tl;
  }

  getHurt(): number {
    return this.d;
  }

  getBear(): number {
    return this.s;
  }

  getCure(): number {
    return this.c;
  }
}
