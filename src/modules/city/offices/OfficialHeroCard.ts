import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { cardSize, heroCardBase } from '#modules/hero/widgets/HeroCardBase.ts';

export interface Candidate {
  readonly hList: HeroData;
  readonly ofData: OfficerRow;
}

const OfficialHeroCardSkin = skin(
  cardSize,
  heroCardBase('card', {}),
  image('rmImg', { source: 'icon/officials', at: [44, 62, 44, 44] }),
);

/** A hero for an office of the army; marked if he has one already. */
export class OfficialHeroCard extends rowOf(OfficialHeroCardSkin)<Candidate> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { hList } = this.data;
    this.card.updateHero(hList);
    this.rmImg.visible = hList.ofc === 1;
  }
}
