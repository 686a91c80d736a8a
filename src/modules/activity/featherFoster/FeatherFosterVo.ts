import { str2kv1 } from '#common/cells/pairs.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { SoldGood } from '../gearSales/groupsOf.ts';
import type { FeatherFosterBody } from './messages.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.FEATHERFOSTER]: {
      readonly ver: number;
      readonly discount: number;
      readonly num: number;
      readonly disprice: string;
      readonly reward: string;
    };
  }
}

export class FeatherFosterVo extends ActivityVo {
  /** How often each good was bought. */
  buy: Readonly<Record<number, number>> = {};

  override updateData(body: FeatherFosterBody): void {
    super.updateData(body);
    this.buy = body.buy ?? this.buy;
  }

  /** The goods of the event's present version. */
  get goods(): SoldGood[] {
    return Object.entries(ActivityConfig.getActivitySub(ActivityIds.FEATHERFOSTER) ?? {})
      .filter(([, { ver }]) => Number(ver) === Number(this.parVer))
      .map(([did, { discount, num, disprice, reward }]) => ({
        did: Number(did),
        discount: Number(discount),
        num: Number(num),
        disPrice: str2kv1(disprice),
        reward: str2kv1(reward),
        buyTimes: this.buy[Number(did)] ?? 0,
      }));
  }
}
