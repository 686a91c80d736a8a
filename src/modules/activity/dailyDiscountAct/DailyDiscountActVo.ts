import { splitMuilt } from '#common/cells/pairs.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { DailyDiscountBody, DailyPack } from './messages.ts';

export interface SoldDailyPack extends DailyPack {
  /** 1: bought today. */
  readonly isBuy: 0 | 1;
}

export class DailyDiscountActVo extends ActivityVo {
  confs: readonly SoldDailyPack[] = [];
  /** What lies in the free chest. */
  freeConfs: readonly Reward[] = [];
  /** 0: today's free chest is shut. */
  free = 0;

  override updateData(body: DailyDiscountBody): void {
    super.updateData(body);
    const { confs, fc, free, aw } = body;
    if (confs) this.confs = sortedBy(confs, ({ taskId }) => taskId).map((pack) => ({ ...pack, isBuy: 0 }));
    this.freeConfs = fc ?? this.freeConfs;
    this.free = free ?? this.free;
    if (aw) {
      const bought = Object.values(aw).flatMap((marks) => splitMuilt(marks, ';', ':').map(([, product]) => product));
      this.confs = this.confs.map((pack) => ({ ...pack, isBuy: bought.includes(String(pack.pid)) ? 1 : 0 }));
    }
  }
}
