import { ItemConfig } from '#common/items/ItemConfig.ts';
import { getCountSplitStr } from '#common/text/amounts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { itemIdParseCostTp } from '#modules/avatar/profile/spending.ts';
import { TurntableConst } from './TurntableConst.ts';

/** Spins at once if that is free, else when the lord agrees to the price. Gives whether it was free. */
export function spin(times: number, showAction: boolean): boolean {
  const model = modelOf(ControllerConst.TurnTable);
  const handler = () =>
    App.ControllerManager.applyFunc(
      ControllerConst.TurnTable,
      TurntableConst.TURN_TABLE_LOTTERY_REQ,
      times,
      showAction,
    );
  if (times === 1 && model?.isHaveFree()) {
    handler();
    return true;
  }
  const price = times === 1 ? model?.getSinleCost() : model?.getTenCost();
  if (price)
    controllerOf(ControllerConst.Avatar)?.openCommonCostView({
      content: App.tr(11159, getCountSplitStr(price.v), ItemConfig.getItemName(price.k), times),
      isShowCheckBox: true,
      cost: price.v,
      costTp: itemIdParseCostTp(price.k),
      handler,
    });
  return false;
}
