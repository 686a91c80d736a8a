import { mergeRecord } from '#common/records/mergeRecord.ts';
import type { Fighter } from '#modules/mail/fights/Fighter.ts';
import type { ArenaFighterRecord } from '../messages.ts';

/** A hero or a monster in a report. His hit points are troops. */
export class ArenaFighterVo implements Fighter {
  hid = 0;
  /** Left at the end. */
  trp = 0;
  lv = 0;
  qu: number | undefined;
  st = 0;
  kill = 0;
  lost = 0;
  cure = 0;
  /** Position, 1 to 6. */
  p = 0;
  mer = 0;
  isNpc = false;

  constructor(record: ArenaFighterRecord, isNpc = false) {
    this.update(record, isNpc);
  }

  update({ hid, trp, lv, qu, st, star, kill, lost, cure, pos, mer }: ArenaFighterRecord, isNpc = false): void {
    mergeRecord<ArenaFighterRecord & { p?: number }>(this, {
      hid: hid || undefined,
      trp,
      lv,
      qu,
      st: star ?? st,
      kill,
      lost,
      cure,
      p: pos,
      mer,
    });
    this.isNpc = isNpc;
  }

  getId = (): number => this.hid;
  getIsNpc = (): boolean => this.isNpc;
  getLv = (): number => this.lv;
  getStar = (): number => this.st;
  getQuality = (): number | undefined => this.qu;
  getTroopsMax = (): number => this.trp + this.lost;
  getcurPower = (): number => this.trp;
  getHurt = (): number => this.kill;
  getBear = (): number => this.lost;
  getCure = (): number => this.cure;
}
