import { skin } from '#engine/layout/node.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { tabSize } from '../widgets/furniture.ts';
import { bondCells, bondList, lightBond } from './ItemFetterView.ts';

const HeroFetterSkin = skin(tabSize, bondList);

/** The tab of a hero's bonds. */
export class HeroFetterView extends viewOf(HeroFetterSkin)<HeroController> {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const hero = this.controller.model.getCurHero();
    this.bondList.data = hero ? bondCells(hero) : [];
    for (const [at, bond] of hero?.getFetters().entries() ?? [])
      lightBond(this, hero?.id ?? 0, bond, () => this.bondList.rowAt(at)?.find('iconSlot'));
  }
}
