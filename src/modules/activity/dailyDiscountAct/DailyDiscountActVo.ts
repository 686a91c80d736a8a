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
  /** Products that were bought today. */
  private bought: readonly string[] = [];

  override updateData(body: DailyDiscountBody): void {
    super.updateData(body);
    const { confs, fc, free, aw } = body;
    this.freeConfs = fc ?? this.freeConfs;
    this.free = free ?? this.free;
    if (aw)
      this.bought = Object.values(aw).flatMap((marks) =>
        splitMuilt(marks, ';', ':').map(([, product]) => String(product)),
      );
    const packs = confs ? sortedBy(confs, ({ taskId }) => taskId) : this.confs;
    this.confs = packs.map((pack) => ({ ...pack, isBuy: this.bought.includes(String(pack.pid)) ? 1 : 0 }));
  }

  override forget(): void {
    this.bought = [];
  }
}
