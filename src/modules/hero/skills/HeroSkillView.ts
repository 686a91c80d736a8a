import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { HeroSkillSkin } from './HeroSkillSkin.ts';
import { skillCells } from './ItemSkillView.ts';

const [skillManual, secretManual] = [31503, 31504];

const stockOf = (item: number) => ({
  icon: ItemConfig.getItemIcon(item) ?? '',
  text: App.tr(10133, ItemConfig.getItemName(item), formatStock(getItemCount(item))),
});

/** The tab of a hero's skills, with the manuals that raise them. */
export class HeroSkillView extends viewOf(HeroSkillSkin)<HeroController> {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const hero = this.controller.model.getCurHero();
    this.skillList.data = hero ? skillCells(hero, 'own') : [];
    assign(this.stock0, stockOf(skillManual));
    assign(this.stock1, stockOf(secretManual));
  }
}
