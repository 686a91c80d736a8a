import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { StorageResInfoView } from './StorageResInfoView.ts';
import { StorageView } from './StorageView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.StorageView]: StorageView;
    [ViewConst.StorageResInfoView]: StorageResInfoView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.StorageView, { StorageView }, UI_Popup],
  [ViewConst.StorageResInfoView, { StorageResInfoView }, UI_Popup],
];
