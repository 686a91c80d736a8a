import { button } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { FetterHeroState } from '../hero/HeroConst.ts';
import type { BondMember } from '../hero/model/OwnHeroes.ts';
import { modelOfHeroes } from '../hero/neighbours.ts';
import { heroIcon } from '../widgets/HeroIconBase.ts';

const FetterHeroSkin = skin(
  { width: 524, height: 92 },
  frame('ui/panel-light'),
  heroIcon('iconView', { at: [10, 8, 76, 76], touchEnabled: false }),
  label('needLb', { at: [98, 16, 250, 30], look: 'b' }),
  label('tipLb', { at: [98, 46, 250, 26], look: 's bad' }),
  button('goBtn', { colour: 'blue', at: [356, 20, 156, 52] }),
);

const { NOTHAVE, CANFETTER } = FetterHeroState;

/** A member of a bond with the stars that he needs, and the way to what he lacks. */
export class ItemFetterHeroView extends rowOf(FetterHeroSkin)<BondMember & { readonly stars: number }> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  protected override dataChanged(): void {
    const { hero, fetterState, stars } = this.data;
    const [isReady, isMissing] = [fetterState === CANFETTER, fetterState === NOTHAVE];
    this.iconView.update(hero, true);
    this.needLb.markup = App.tr(isReady ? 1419 : 7024, App.tr(10066, hero.name, stars));
    this.needLb.top = isReady ? 31 : 16;
    this.tipLb.text = isReady ? '' : App.tr(isMissing ? 10055 : 10056);
    assign(this.goBtn, { visible: !isReady, label: App.tr(isMissing ? 10183 : 10067) });
  }

  private go(): void {
    const { hero, fetterState } = this.data;
    const { ViewManager } = App;
    const model = modelOfHeroes();
    if (!model) return;
    ViewManager.close(ViewConst.FetterDetailView);
    if (fetterState === NOTHAVE) {
      model.unHeroId = hero.id;
      ViewManager.close(ViewConst.HeroNotRecruitedDetail);
      ViewManager.open(ViewConst.HeroNotRecruitedDetail);
    } else {
      model.heroId = hero.id;
      ViewManager.close(ViewConst.HeroDetail);
      ViewManager.open(ViewConst.HeroDetail, ViewConst.HeroStarSoul);
    }
  }
}
