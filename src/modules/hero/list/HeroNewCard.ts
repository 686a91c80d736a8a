import { fingerWaitsAt } from '#common/guide.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { HeroConst } from '../hero/HeroConst.ts';
import { modelOfHeroes } from '../hero/neighbours.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { cardSize, heroCardBase } from '../widgets/HeroCardBase.ts';

export interface Card {
  readonly hero: HeroData;
  /** Fingers of the tutorial that point at the hero. */
  readonly fingers: readonly Finger[];
}

const HeroNewCardSkin = skin(
  { width: cardSize.width, height: cardSize.height + 22 },
  heroCardBase('card', {}),
  group(
    'stateGp',
    { at: [14, cardSize.height - 8, 104, 28] },
    frame('ui/plate'),
    label('stateLb', { ...whole, look: 'c night b x good' }),
  ),
);

/** Text id of the first thing that he can do now, and that is open to his lord. */
function stateOf(hero: HeroData): number | undefined {
  if (!hero.isOwn) return hero.isCanRecruit() ? 10182 : undefined;
  if (hero.getStarRedNum() > 0) return 10179;
  if (hero.getFetterRedNum() > 0) return 10180;
  if (hero.getExeRedNum() > 0) return 10181;
  return hero.getVeinRedNum() > 0 ? 20492 : undefined;
}

/** A card of the hero list. A tap opens his page, or recruits him if his pieces are complete. */
export class HeroNewCard extends rowOf(HeroNewCardSkin)<Card> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', this.tapped, this);
  }

  protected override dataChanged(): void {
    const { hero, fingers } = this.data;
    const state = stateOf(hero);
    this.card.updateHero(hero);
    this.stateGp.visible = state !== undefined;
    this.stateLb.text = state ? App.tr(state) : '';
    fingerWaitsAt(this, ...fingers);
  }

  private tapped(): void {
    const { hero } = this.data;
    const { ViewManager, ControllerManager } = App;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (hero.isOwn) modelOfHeroes()?.setHeroId(hero.id);
    else modelOfHeroes()?.setUnHeroId(hero.id);
    const page = hero.isOwn ? ViewConst.HeroDetail : ViewConst.HeroNotRecruitedDetail;
    if (!hero.isOwn && hero.isCanRecruit()) {
      ControllerManager.applyFunc(ControllerConst.Hero, HeroConst.HERO_COMPOUND_REQ, hero.id);
    } else ViewManager.open(page);
    // Last: the step may jump to a tab of this hero's page.
    App.NewGuideManager?.onClickedNewGuideFinger(this);
  }
}
