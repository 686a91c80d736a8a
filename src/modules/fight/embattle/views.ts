import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { GainView } from './gains/GainView.ts';
import { SelectHeroView } from './picker/SelectHeroView.ts';
import { EmbattleNameView } from './presets/EmbattleNameView.ts';
import { EmbattlePresetView } from './presets/EmbattlePresetView.ts';
import { EmbattleSingleView } from './screen/EmbattleSingleView.ts';
import { EmbattleView } from './screen/EmbattleView.ts';
import { FakeTroopsConfView } from './troops/FakeTroopsConfView.ts';
import { TroopsConfView } from './troops/TroopsConfView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.EmbattleSingle]: EmbattleSingleView;
    [ViewConst.Embattle]: EmbattleView;
    [ViewConst.SelectHeroView]: SelectHeroView;
    [ViewConst.TroopsConfView]: TroopsConfView;
    [ViewConst.FakeTroopsConfView]: FakeTroopsConfView;
    [ViewConst.EmbattlePresetView]: EmbattlePresetView;
    [ViewConst.EmbattleNameView]: EmbattleNameView;
    [ViewConst.GainView]: GainView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.EmbattleSingle, { EmbattleSingleView }, UI_Popup],
  [ViewConst.Embattle, { EmbattleView }, UI_Popup],
  [ViewConst.SelectHeroView, { SelectHeroView }, UI_Popup],
  [ViewConst.TroopsConfView, { TroopsConfView }, UI_Popup],
  [ViewConst.FakeTroopsConfView, { FakeTroopsConfView }, UI_Popup],
  [ViewConst.EmbattlePresetView, { EmbattlePresetView }, UI_Popup],
  [ViewConst.EmbattleNameView, { EmbattleNameView }, UI_Popup],
  [ViewConst.GainView, { GainView }, UI_Popup],
];
