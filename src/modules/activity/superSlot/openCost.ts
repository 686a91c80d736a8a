import { askPrice } from '#common/alerts/askPrice.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { DrawType } from '../slots/SlotConst.ts';
import { SuperSlotConst } from './SuperSlotConst.ts';
import type { SuperSlotVo } from './SuperSlotVo.ts';

/** Plays at once if that is free, else when the lord agrees to the price. */
export function openCost(record: SuperSlotVo, type: number): void {
  const handler = () => App.ControllerManager.applyFunc(ControllerConst.SuperSlot, SuperSlotConst.SUPERSLOT_REQ, type);
  if (type === DrawType.one && record.free > 0) handler();
  else askPrice(record.priceOf(type), 1479, handler);
}
