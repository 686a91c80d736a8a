import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { HeroSkillSkin } from './HeroSkillSkin.ts';
import { skillCells } from './ItemSkillView.ts';

const aboutSkills = 58;

/** The skills of a hero whom the player does not have. */
export class UnRecruitHeroSkillView extends viewOf(HeroSkillSkin)<HeroController> {
  override open(): void {
    super.open();
    this.tipLb.markup = TipsConfig.getHelpContent(aboutSkills);
    this.updateByModel();
  }

  override updateByModel(): void {
    const hero = this.controller.model.getUnRecruitHero();
    this.skillList.data = hero ? skillCells(hero, 'stranger') : [];
  }
}
