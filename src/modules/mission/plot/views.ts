import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { PlotView } from './chapter/PlotView.ts';
import { CutscenesView } from './scenes/CutscenesView.ts';
import { DialogueView } from './scenes/DialogueView.ts';
import { PreviewDetailView } from './scenes/PreviewDetailView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CutscenesView]: CutscenesView;
    [ViewConst.DialogueView]: DialogueView;
    [ViewConst.PlotView]: PlotView;
    [ViewConst.PreviewDetail]: PreviewDetailView;
  }
}

export const views: ViewList = [
  [ViewConst.CutscenesView, { CutscenesView }, LayerManager.UI_Main],
  [ViewConst.DialogueView, { DialogueView }, LayerManager.UI_Main],
  [ViewConst.PlotView, { PlotView }, LayerManager.UI_Main],
  [ViewConst.PreviewDetail, { PreviewDetailView }, LayerManager.UI_Main],
];
