import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { cardSize, heroCardBase } from '#modules/hero/widgets/HeroCardBase.ts';

export interface Fallen {
  readonly heroData: HeroData;
  readonly selecte: boolean;
}

const HeroRevivalCardSkin = skin(
  cardSize,
  heroCardBase('card', {}),
  group(
    'chosenGp',
    { ...whole, touchChildren: false },
    image({ source: 'ui/slot-chosen', left: -6, right: -6, top: -6, bottom: -6 }),
    image({ source: 'ui/check-on', at: [44, 66, 44, 44] }),
  ),
);

/** A fallen hero, with a tick if he shall come back. */
export class HeroRevivalCard extends rowOf(HeroRevivalCardSkin)<Fallen> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { heroData, selecte } = this.data;
    this.card.updateHero(heroData);
    this.chosenGp.visible = selecte;
  }
}
