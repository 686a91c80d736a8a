/*
 * Pays and reports as `BarPlatform` does, but takes the price from another field of the order.
 */
import type { Charge } from '../charge.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { BarPlatform } from './BarPlatform.ts';

/** The app of a portal for traditional Chinese. */
export class Fanti8264Platform extends BarPlatform {
  protected override readonly id = PlatformAdapter.fanti8264;
  protected override readonly on = [FunctionID.RECHARGE_CENT_TO_DOLLAR, FunctionID.RECHARGE_ACT_RMB_TO_DOLLAR];
  protected override readonly off = [FunctionID.H5_HERO_MODEL];

  protected override payment(reply: Charge, order: Order) {
    // Overwriting a key keeps its place in the object. `BarPlatform.pay` sends the values in that
    // order, so the price stays where the shell expects it.
    return { ...super.payment(reply, order), order_money: order.money };
  }
}
