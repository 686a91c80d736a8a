import type { CastHeroRecord } from './wire.ts';

/** A hero of a defender's team. */
export class LeagueFighterVo {
  readonly pos: number;
  readonly hid: number;
  readonly lv: number;
  readonly st: number;
  /** Troops and power. */
  readonly so: number;
  readonly sc: number;
  private readonly wings: number | undefined;

  constructor({ pos, hid, lv, st, so, sc, addon }: CastHeroRecord) {
    this.pos = pos;
    this.hid = hid;
    this.lv = lv;
    this.st = st;
    this.so = so;
    this.sc = sc;
    this.wings = addon?.fea;
  }

  getFeatId = (): number | undefined => this.wings;
}
