import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';

const HeroLimitBuyHeroItemSkin = skin(
  { width: 92, height: 92 },
  image('bg', { source: 'ui/slot-chosen', at: [0, 0, 92, 92] }),
  heroIcon('heroIcon', { at: [8, 8, 76, 76], touchEnabled: false }),
);

/** The tab of a pack. */
export class HeroLimitBuyHeroItem extends rowOf(HeroLimitBuyHeroItemSkin)<{
  readonly taskid: number;
  readonly hero: number;
  readonly isSelected: boolean;
}> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    this.heroIcon.updateById(this.data.hero, true);
    this.bg.visible = this.data.isSelected;
  }
}
