import { fingerWaitsAt } from '#common/guide.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { HeroOutState } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { cardSize, heroCardBase } from '#modules/hero/widgets/HeroCardBase.ts';

export interface Candidate {
  readonly heroData: HeroData;
  readonly state: HeroOutState;
}

const HeroCardSkin = skin(
  cardSize,
  heroCardBase('card', {}),
  group(
    'awayGroup',
    { ...whole, touchChildren: false },
    fill({ colour: '#0f1c24', alpha: 0.6, left: 5, right: 5, top: 5, bottom: 5 }),
    label('awayLb', { at: [4, 62, 124, 36], look: 'lit c h' }),
  ),
);

const reasons: Partial<Record<HeroOutState, number>> = {
  [HeroOutState.out]: 3298,
  [HeroOutState.capture]: 3299,
  [HeroOutState.dead]: 4050,
};

/** A hero who could take a position, or why he can't now. */
export class SelectHeroCardRender extends rowOf(HeroCardSkin)<Candidate> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const reason = reasons[this.data.state];
    this.card.updateHero(this.data.heroData);
    this.awayGroup.visible = reason !== undefined;
    if (reason) this.awayLb.text = App.tr(reason);
    fingerWaitsAt(this, this.index === 0 && 'hero_select_1');
  }
}
