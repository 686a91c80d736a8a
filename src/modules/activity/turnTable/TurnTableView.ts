/*
 * Fills the page of the wheel from the event's data: the prizes in their places, a line on what
 * each spin brings besides, and two buttons with their prices. The model says where a prize lies
 * and whether a single spin is free. Both buttons hand over to spin, which asks about the price
 * first if there is one to pay.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { WheelView } from '../wheels/WheelView.ts';
import type { WheelPrize } from './messages.ts';
import { spin } from './spin.ts';

const wheel = () => modelOf(ControllerConst.TurnTable);

/** The page of the wheel that is paid for. */
export class TurnTableView extends WheelView<WheelPrize> {
  protected override _resGroup = 'release_10006';

  protected slotOf({ reward }: WheelPrize): number {
    return wheel()?.getRewardIdx(reward) ?? 0;
  }

  protected refresh(): void {
    const model = wheel();
    const event = model?.actData;
    if (!event) return;
    const [bonus] = event.getDrops();
    const tip = bonus ? App.tr(11161, ItemConfig.getItemName(bonus.id), formatStock(bonus.c)) : '';
    this.showWheel(event, model.getItems(), tip);
    const isFree = model.isHaveFree();
    this.oneBtn.show({ label: App.tr(11158), price: event.one, free: isFree ? App.tr(12139) : undefined });
    this.tenBtn.show({ label: App.tr(4229), price: event.ten });
  }

  protected onLeftBtnClick(): void {
    // With true the wheel turns to the prize before the result opens.
    spin(1, true);
  }

  protected onRightClick(): void {
    spin(10, true);
  }
}
