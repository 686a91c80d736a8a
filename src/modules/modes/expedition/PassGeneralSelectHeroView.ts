import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroPicker } from '#modules/fight/embattle/picker/HeroPicker.ts';
import type { Candidate } from '#modules/fight/embattle/picker/SelectHeroCardRender.ts';
import { HeroOutState } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';

const isPlaced = ({ id }: HeroData): boolean => !!modelOf(ControllerConst.Embattle)?.getHeroIsGoDict()[id];

/** A hero with what the expedition has left of his troops. */
class SelectHeroItem extends choiceRow(
  HeroIconBase,
  progressBar('proBar', { right: 16, top: 35, width: 136, height: 26, slideDuration: 0 }),
)<Candidate> {
  protected override dataChanged(): void {
    const { heroData: hero } = this.data;
    const left = hero.getLeftBlood();
    const reason = isPlaced(hero) ? 3216 : left <= 0 ? 4050 : undefined;
    showChoice(this, { ...heroChoice(this.icon, hero), ...(reason && { note: App.tr(reason), isOff: true }) });
    const label = hero.getBloodPercentStr();
    assign(this.proBar, { visible: !reason, maximum: hero.getTroopsMax(), value: left, label });
  }
}

/** The hero picker of the expedition, whose heroes keep their wounds. Those with most troops come first. */
export class PassGeneralSelectHeroView extends HeroPicker {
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
