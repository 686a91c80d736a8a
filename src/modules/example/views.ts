import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ExampleView } from './ExampleView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Example]: ExampleView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [[ViewConst.Example, { ExampleView }, UI_Main]];
