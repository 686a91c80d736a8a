/*
 * Lists the infirmary's window for registration, on the main interface layer, and ties its id to
 * its class for the type checker.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { HospitalView } from './HospitalView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HospitalView]: HospitalView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [[ViewConst.HospitalView, { HospitalView }, UI_Main]];
