import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { HeroAdvanceTipView } from './advance/HeroAdvanceTipView.ts';
import { AttributeDetailView } from './attributes/AttributeDetailView.ts';
import type { HeroAttrView } from './attributes/HeroAttrView.ts';
import { HeroLvUpView } from './attributes/HeroLvUpView.ts';
import type { UnRecruitHeroAttrView } from './attributes/UnRecruitHeroAttrView.ts';
import { FetterDetailView } from './bonds/FetterDetailView.ts';
import type { HeroFetterView } from './bonds/HeroFetterView.ts';
import { HeroDetailView } from './detail/HeroDetailView.ts';
import { HeroNotRecruitedDetailView } from './detail/HeroNotRecruitedDetailView.ts';
import { ExerciseDetailView } from './exercise/ExerciseDetailView.ts';
import type { HeroExerciseView } from './exercise/HeroExerciseView.ts';
import { HeroMainView } from './list/HeroMainView.ts';
import { HeroVeinView } from './meridians/HeroVeinView.ts';
import { HeroVeinAddTactView, HeroVeinAttrView, HeroVeinTactView } from './meridians/pointDialogs.ts';
import { RecruitNewPoolPreView } from './recruit/pools/RecruitNewPoolPreView.ts';
import { RecruitPoolPreView } from './recruit/pools/RecruitPoolPreView.ts';
import { RecruitAwardView } from './recruit/results/RecruitAwardView.ts';
import { RecruitShowHeroView } from './recruit/results/RecruitShowHeroView.ts';
import { RecruitBuyTokenView } from './recruit/tavern/RecruitBuyTokenView.ts';
import { RecruitHeroView } from './recruit/tavern/RecruitHeroView.ts';
import { HeroShareView } from './share/HeroShareView.ts';
import type { HeroSkillView } from './skills/HeroSkillView.ts';
import { SkillDetailNewView } from './skills/SkillDetailNewView.ts';
import type { UnRecruitHeroSkillView } from './skills/UnRecruitHeroSkillView.ts';
import type { HeroStarSoulView } from './souls/HeroStarSoulView.ts';
import { GetItemGuideView } from './sources/GetItemGuideView.ts';
import { HeroLifeView } from './story/HeroLifeView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HeroMain]: HeroMainView;
    [ViewConst.HeroDetail]: HeroDetailView;
    [ViewConst.HeroNotRecruitedDetail]: HeroNotRecruitedDetailView;
    [ViewConst.HeroAttr]: HeroAttrView;
    [ViewConst.UnRecruitHeroAttrView]: UnRecruitHeroAttrView;
    [ViewConst.HeroLvUpView]: HeroLvUpView;
    [ViewConst.AttributeDetailView]: AttributeDetailView;
    [ViewConst.HeroExercise]: HeroExerciseView;
    [ViewConst.ExerciseDetailView]: ExerciseDetailView;
    [ViewConst.HeroStarSoul]: HeroStarSoulView;
    [ViewConst.HeroAdvanceTipView]: HeroAdvanceTipView;
    [ViewConst.HeroSkill]: HeroSkillView;
    [ViewConst.UnRecruitHeroSkillView]: UnRecruitHeroSkillView;
    [ViewConst.SkillDetailNewView]: SkillDetailNewView;
    [ViewConst.HeroFetter]: HeroFetterView;
    [ViewConst.FetterDetailView]: FetterDetailView;
    [ViewConst.HeroVeinView]: HeroVeinView;
    [ViewConst.HeroVeinAttrView]: HeroVeinAttrView;
    [ViewConst.HeroVeinTactView]: HeroVeinTactView;
    [ViewConst.HeroVeinAddTactView]: HeroVeinAddTactView;
    [ViewConst.HeroLife]: HeroLifeView;
    [ViewConst.HeroShareView]: HeroShareView;
    [ViewConst.GetItemGuideView]: GetItemGuideView;
    [ViewConst.RecruitHeroView]: RecruitHeroView;
    [ViewConst.RecruitBuyTokenView]: RecruitBuyTokenView;
    [ViewConst.RecruitAwardView]: RecruitAwardView;
    [ViewConst.RecruitShowHeroView]: RecruitShowHeroView;
    [ViewConst.RecruitPoolPreView]: RecruitPoolPreView;
    [ViewConst.RecruitNewPoolPreView]: RecruitNewPoolPreView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

/** The tabs are registered by the pages that hold them. */
export const views: ViewList = [
  [ViewConst.HeroMain, { HeroMainView }, UI_Main],
  [ViewConst.HeroDetail, { HeroDetailView }, UI_Main],
  [ViewConst.HeroNotRecruitedDetail, { HeroNotRecruitedDetailView }, UI_Main],
  [ViewConst.HeroLvUpView, { HeroLvUpView }, UI_Main],
  [ViewConst.AttributeDetailView, { AttributeDetailView }, UI_Popup],
  [ViewConst.ExerciseDetailView, { ExerciseDetailView }, UI_Main],
  [ViewConst.HeroAdvanceTipView, { HeroAdvanceTipView }, UI_Popup],
  [ViewConst.SkillDetailNewView, { SkillDetailNewView }, UI_Main],
  [ViewConst.FetterDetailView, { FetterDetailView }, UI_Popup],
  [ViewConst.HeroVeinView, { HeroVeinView }, UI_Main],
  [ViewConst.HeroVeinAttrView, { HeroVeinAttrView }, UI_Popup],
  [ViewConst.HeroVeinTactView, { HeroVeinTactView }, UI_Popup],
  [ViewConst.HeroVeinAddTactView, { HeroVeinAddTactView }, UI_Popup],
  [ViewConst.HeroLife, { HeroLifeView }, UI_Popup],
  [ViewConst.HeroShareView, { HeroShareView }, UI_Main],
  [ViewConst.GetItemGuideView, { GetItemGuideView }, UI_Main],
  [ViewConst.RecruitHeroView, { RecruitHeroView }, UI_Main],
  [ViewConst.RecruitBuyTokenView, { RecruitBuyTokenView }, UI_Popup],
  [ViewConst.RecruitAwardView, { RecruitAwardView }, UI_Main],
  [ViewConst.RecruitShowHeroView, { RecruitShowHeroView }, UI_Popup],
  [ViewConst.RecruitPoolPreView, { RecruitPoolPreView }, UI_Main],
  [ViewConst.RecruitNewPoolPreView, { RecruitNewPoolPreView }, UI_Main],
];
