/*
 * Ties the war hall's id to its window class and its layer, and types what is found under that id.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { WarHallView } from './WarHallView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WarHallView]: WarHallView;
  }
}

export const views: ViewList = [[ViewConst.WarHallView, { WarHallView }, LayerManager.UI_Main]];
