import { askMoney } from '#common/alerts/askPrice.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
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
  if (price) askMoney(price, 11159, handler, times);
  return false;
}
