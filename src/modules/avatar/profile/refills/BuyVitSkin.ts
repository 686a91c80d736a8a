import { buyWindow } from '#common/items/buying/buyWindow.ts';
import { tr } from '#engine/layout/texts.ts';

export const BuyVitSkin = buyWindow(tr(10201), tr(10276), 490);
