import { nameColour } from '#common/items/icons/nameColour.ts';
import { rowBar, rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';
import { qualityOfHero } from '#modules/hero/widgets/heroName.ts';
import type { HeroInfo } from '../../world/records/CityBattleGround.ts';
import { showShare } from '../../world/showShare.ts';

const SysCityWarArmyItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  heroIcon('heroIcon', { at: [10, 10, 76, 76], touchEnabled: false }),
  rowTitle('nameLb', { top: 14 }),
  label('troopsTitleLb', { at: [96, 52, 70, 26], look: 's muted', text: tr(3416) }),
  rowBar('troopsBar', { at: [166, 52, 344, 26] }),
);

/** Below this share of his troops a hero's bar turns red. */
const weak = 0.3;

export class SysCityWarArmyItem extends rowOf(SysCityWarArmyItemSkin)<HeroInfo> {
  protected override dataChanged(): void {
    const { data: hero } = this;
    const [id, level] = [hero.getId(), hero.getLv()];
    this.heroIcon.update({ id, level }, true);
    this.nameLb.text = App.tr(3834, HeroConfig.getInfo(id)?.name ?? '', level);
    this.nameLb.colour = nameColour(undefined, qualityOfHero(id), true);
    this.troopsBar.fill = hero.getHp() / hero.getHpMax() < weak ? 'v1_img_jdt_di13_png' : 'v1_img_jdt_di9_png';
    showShare(this.troopsBar, hero.getHp(), hero.getHpMax());
  }
}
