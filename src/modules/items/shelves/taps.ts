import { fingerTapped } from '#common/guide.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { EquipVo } from '#modules/equip/equip/EquipVo.ts';

/** An item of the bag: it can be used there. */
export const showHeld = (item: number): void => showDetail(item, { isInBag: true });

export function showGear({ u }: EquipVo): void {
  App.ViewManager.open(ViewConst.EquipInfoView, u);
  fingerTapped('equippack_fir_equip');
}
