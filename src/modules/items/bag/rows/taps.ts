import { showDetail } from '#common/items/icons/showDetail.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Fingers of the tutorial that point at gear in the bag. */
export const fingers = { equippack_fir_equip: 198, intensify_one: 114 } as const;

/** An item of the bag: it can be used there. */
export const showHeld = (item: number): void => showDetail(item, { isInBag: true });

export function showGear({ u }: { readonly u: number | string }): void {
  App.ViewManager.open(ViewConst.EquipInfoView, u);
  App.NewGuideManager?.setNewGuideFingerClicked(fingers.equippack_fir_equip);
}
