import { ActivityVo } from '../activity/ActivityVo.ts';
import type { SoldGood } from '../gearSales/groupsOf.ts';
import type { ArmorFosterBody } from './messages.ts';

export class ArmorFosterVo extends ActivityVo {
  /** The goods by their discounts. */
  confs: NonNullable<ArmorFosterBody['c']> = {};
  /** How often each good was bought. */
  buyCount: Readonly<Record<number, number>> = {};

  override updateData(body: ArmorFosterBody): void {
    super.updateData(body);
    this.confs = body.c ?? this.confs;
    this.buyCount = body.pts ?? this.buyCount;
  }

  get goods(): SoldGood[] {
    return Object.entries(this.confs).flatMap(([discount, goods]) =>
      goods.map((good) => ({ ...good, discount: Number(discount), buyTimes: this.buyCount[good.did] ?? 0 })),
    );
  }
}
