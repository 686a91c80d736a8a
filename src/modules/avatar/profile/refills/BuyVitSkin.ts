import { tr } from '#engine/layout/texts.ts';
import { buyWindow } from './buyWindow.ts';

export const BuyVitSkin = buyWindow(tr(10201), tr(10276), 490);
