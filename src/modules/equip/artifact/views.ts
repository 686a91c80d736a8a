/*
 * Ties the ids of the artifact screens to their classes, once for the type checker and once as a
 * list for registration. The icon module is imported for its side effects alone.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ArtifactDetailView } from './screens/ArtifactDetailView.ts';
import { ArtifactEnhancedView } from './screens/ArtifactEnhancedView.ts';
import { ArtifactTipView } from './screens/ArtifactTipView.ts';
import { SelectArtifactView } from './screens/SelectArtifactView.ts';
import './icons/ArtifactIconNameView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArtifactTip]: ArtifactTipView;
    [ViewConst.ArtifactDetail]: ArtifactDetailView;
    [ViewConst.ArtifactEnhanced]: ArtifactEnhancedView;
    [ViewConst.SelectArtifact]: SelectArtifactView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

/**
 * Each class sits in an object under its own name. The enhancing screen goes on the main layer,
 * the other entries on the popup layer.
 */
export const views: ViewList = [
  [ViewConst.ArtifactTip, { ArtifactTipView }, UI_Popup],
  [ViewConst.ArtifactDetail, { ArtifactDetailView }, UI_Popup],
  [ViewConst.ArtifactEnhanced, { ArtifactEnhancedView }, UI_Main],
  [ViewConst.SelectArtifact, { SelectArtifactView }, UI_Popup],
];
