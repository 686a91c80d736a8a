import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroOutState } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { cardSize, heroCardBase } from '#modules/hero/widgets/HeroCardBase.ts';
import type { Candidate } from './SelectHeroCardRender.ts';
import { SelectHeroView } from './SelectHeroView.ts';

const SelectHeroItemSkin = skin(
  cardSize,
  heroCardBase('card', {}),
  image('stateImg', { centerX: 0, top: 50 }),
  group({ left: 8, right: 8, bottom: 6, height: 24 }, progressBar('proBar', { ...whole, slideDuration: 0 })),
);

const isPlaced = ({ id }: HeroData): boolean => !!modelOf(ControllerConst.Embattle)?.getHeroIsGoDict()[id];

/** A hero with what the expedition has left of his troops. */
class SelectHeroItem extends rowOf(SelectHeroItemSkin)<Candidate> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { heroData: hero } = this.data;
    const left = hero.getLeftBlood();
    this.card.updateHero(hero);
    this.card.grey = left <= 0;
    this.stateImg.source = isPlaced(hero) ? 'v1_btn_shangzhen_png' : left <= 0 ? 'v1_btn_siwang_png' : '';
    assign(this.proBar, { maximum: hero.getTroopsMax(), value: left, label: hero.getBloodPercentStr() });
  }
}

/** The hero picker of the expedition, whose heroes keep their wounds. Those with most troops come first. */
export class PassGeneralSelectHeroView extends SelectHeroView {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.initList(SelectHeroItem);
  }

  protected override candidates(heroes: readonly HeroData[]): Candidate[] {
    const { placed } = this;
    const turn = ({ id, bloodPer }: HeroData) => (bloodPer <= 0 ? 2 : Number(!!placed[id]));
    return sortedBy(heroes, turn, ({ bloodPer }) => -bloodPer).map((heroData) => ({
      heroData,
      state: HeroOutState.none,
    }));
  }

  protected override select(candidate: Candidate, index: number): void {
    if (candidate.heroData.getLeftBlood() > 0 && !isPlaced(candidate.heroData)) super.select(candidate, index);
  }
}
