import type { Pair } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import type { HeroAtRecord, TowerVictimRecord } from './wire.ts';

/** A hero whom the tower has hit, and the troops that he has lost. */
type HarmInfoVo = Required<Pick<HeroAtRecord, 'pos' | 'hid' | 'quality' | 'star' | 'harm'>>;

/** An attacker whom a watchtower has hit. */
export class LeagueTowerInfoVo {
  totalHarm = 0;
  name = '';
  lv = 0;
  aid = 0;
  wid = 0;
  ic = 0;
  vipLv = 0;
  htrps: readonly Pair[] = [];
  /** Harm by position. */
  is: Readonly<Record<number, HarmInfoVo>> = {};

  constructor(record: TowerVictimRecord) {
    this.update(record);
  }

  update({ is, ...record }: TowerVictimRecord): void {
    assign<LeagueTowerInfoVo>(this, record);
    if (is) this.is = Object.fromEntries(is.map((hero) => [hero.pos, { quality: 0, harm: 0, ...hero }]));
  }
}
