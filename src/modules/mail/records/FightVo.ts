/*
 * Turns the record of one fight into objects for both sides, their fighters and the captives, and
 * computes troops and losses from them. The sums are worked out anew at each call, from the
 * fighters held at that moment.
 */
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AvaVo } from './AvaVo.ts';
import { FighterVo } from './FighterVo.ts';
import type { FightRecord, TrapVo } from './wire.ts';

/**
 * An empty list gives 0, which `percentLeft` then takes as a start without troops.
 */
const total = (fighters: readonly FighterVo[], key: 'tx' | 'tl') => fighters.reduce((sum, each) => sum + each[key], 0);

/** In percent, cut off after one decimal; 0 for an army without troops. */
export const percentLeft = (left: number, start: number): number =>
  start ? Math.floor((left * 1000) / start) / 10 : 0;

/** One fight of a report. `FightRecord` explains the fields. */
export class FightVo {
  off = new AvaVo();
  defe = new AvaVo();
  offF: FighterVo[] = [];
  defeF: FighterVo[] = [];
  traps: TrapVo[] = [];
  jail: FighterVo[] = [];
  w = 0;
  t = 0;
  r: number | string | undefined;
  ob: Reward[] = [];

  constructor(record: FightRecord | FightVo) {
    this.update(record);
  }

  /**
   * This is no plain merge. Missing lists of fighters, captives and traps keep their old values,
   * but a missing side becomes a blank `AvaVo`, and result, time, id and gains fall back to their
   * defaults.
   */
  update(record: FightRecord | FightVo): void {
    this.off = new AvaVo(record.off);
    this.defe = new AvaVo(record.defe);
    for (const key of ['offF', 'defeF', 'jail'] as const)
      this[key] = record[key]?.map((one) => new FighterVo(one)) ?? this[key];
    this.traps = record.traps ?? this.traps;
    this.w = record.w ?? 0;
    this.t = record.t ?? 0;
    this.r = record.r;
    this.ob = record.ob ?? [];
  }

  getOff(): AvaVo {
    return this.off;
  }

  getDefe(): AvaVo {
    return this.defe;
  }

  getOffF(): readonly FighterVo[] {
    return this.offF;
  }

  getDefeF(): readonly FighterVo[] {
    return this.defeF;
  }

  getTrap(): readonly TrapVo[] {
    return this.traps;
  }

  getJail(): readonly FighterVo[] {
    return this.jail;
  }

  getIsAtkWin(): boolean {
    return this.w === 1;
  }

  getTime(): number {
    return this.t;
  }

  getFightId(): number | string | undefined {
    return this.r;
  }

  /** Merit. */
  getFightJungong(): number {
    // Several entries of merit are not added up: the last one counts.
    return this.ob.findLast(({ k }) => k === ResourceConst.MEDAL)?.v ?? 0;
  }

  getAtkTroops(): number {
    return total(this.offF, 'tx');
  }

  getAtkLose(): number {
    return total(this.offF, 'tl');
  }

  getDefTroops(): number {
    return total(this.defeF, 'tx');
  }

  getDefLose(): number {
    return total(this.defeF, 'tl');
  }

  /** What is left as a share of `base`, or else of the troops with which the side began. */
  getOffLeftTroopPercent(base?: number): number {
    // A `base` of 0 also falls back to the side's own troops. With 1000 troops and 333 lost the
    // result is 66.7; with a `base` of 2000 it is 33.3, cut off from 33.35.
    return percentLeft(this.getAtkTroops() - this.getAtkLose(), base || this.getAtkTroops());
  }

  getDefeLeftTroopPercent(base?: number): number {
    return percentLeft(this.getDefTroops() - this.getDefLose(), base || this.getDefTroops());
  }
}
