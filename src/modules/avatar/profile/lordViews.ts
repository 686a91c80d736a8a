import type { Group } from '../../../engine/display/Group.ts';
import { ViewConst } from '../../../framework/ids/ViewConst.ts';
import { LayerManager } from '../../../framework/scene/LayerManager.ts';
import type { ViewClass } from '../../../framework/view/Views.ts';
import { AvatarMainView } from './lord/AvatarMainView.ts';
import { AvatarTalentView } from './talents/AvatarTalentView.ts';
import { ResetTalentPagView } from './talents/ResetTalentPagView.ts';
import { TalentDetailView } from './talents/TalentDetailView.ts';
import { TalentListView } from './talents/TalentListView.ts';
import { TalentSearchView } from './talents/TalentSearchView.ts';

const { UI_Main } = LayerManager;

/** Screens about the lord himself: who he is, what he can do, how far he has come. */
export const lordViews: readonly (readonly [id: number, view: ViewClass, layer: Group])[] = [
  [ViewConst.AvatarMain, { AvatarMainView }, UI_Main],
  [ViewConst.AvatarTalentView, { AvatarTalentView }, UI_Main],
  [ViewConst.TalentDetailView, { TalentDetailView }, UI_Main],
  [ViewConst.ResetTalentPagView, { ResetTalentPagView }, UI_Main],
  [ViewConst.TalentListView, { TalentListView }, UI_Main],
  [ViewConst.TalentSearchView, { TalentSearchView }, UI_Main],
];
