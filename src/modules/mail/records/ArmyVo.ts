/*
 * Holds a scouted army, with its lord as an `AvaVo` and its heroes as `FighterVo`s.
 */
import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AvaVo } from './AvaVo.ts';
import { FighterVo } from './FighterVo.ts';
import type { ArmyRecord } from './wire.ts';

/** An army that a scout has seen. */
export class ArmyVo {
  defe = new AvaVo();
  fs: FighterVo[] = [];
  har: Reward[] = [];
  ig = 0;

  constructor(record: ArmyRecord | ArmyVo) {
    this.update(record);
  }

  /**
   * `defe` and `fs` are taken out first, so that `assign` does not put the raw records in place of
   * the objects built below. If either is missing, the old one stays.
   */
  update({ defe, fs, ...others }: ArmyRecord | ArmyVo): void {
    assign<ArmyVo>(this, others);
    if (defe) this.defe = new AvaVo(defe);
    if (fs) this.fs = fs.map((fighter) => new FighterVo(fighter));
  }

  getAvaVo(): AvaVo {
    return this.defe;
  }

  getFighterVos(): readonly FighterVo[] {
    return this.fs;
  }

  getHar(): readonly Reward[] {
    return this.har;
  }

  getIg(): boolean {
    return !!this.ig;
  }
}
