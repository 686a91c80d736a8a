import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';

const EmbattlePresetItemHeroSkin = skin(
  { width: 80, height: 80 },
  image('emptyImg', { source: 'ui/slot-empty', ...whole }),
  label('posLb', { ...whole, look: 'night c h muted' }),
  embattleHeroIcon('icon', { ...whole }),
);

/** One position of a preset. */
export class EmbattlePresetItemHero extends withSkin(Component, EmbattlePresetItemHeroSkin) {
  show(position: number, hero: HeroData | undefined): void {
    this.make();
    this.posLb.markup = App.tr(3227 + position);
    this.emptyImg.visible = this.posLb.visible = !hero;
    this.icon.visible = !!hero;
    if (hero) this.icon.initData({ heroData: hero });
  }
}
