import { ActivityVo } from '../activity/ActivityVo.ts';
import type { SoldGood } from '../gearSales/groupsOf.ts';
import type { FosterBody } from './messages.ts';

export class FosterVo extends ActivityVo {
  confs: NonNullable<FosterBody['conf']> = [];
  /** How often each good was bought. */
  buyCount: Readonly<Record<number, number>> = {};

  override updateData(body: FosterBody): void {
    super.updateData(body);
    this.confs = body.conf ?? this.confs;
    this.buyCount = body.buyCount ?? this.buyCount;
  }

  get goods(): SoldGood[] {
    return this.confs.map(({ reward: [reward = { k: 0, v: 0 }], ...good }) => ({
      ...good,
      reward,
      buyTimes: this.buyCount[good.did] ?? 0,
    }));
  }
}
