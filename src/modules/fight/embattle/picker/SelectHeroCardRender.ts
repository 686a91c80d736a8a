import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { App } from '#framework/App.ts';
import { HeroOutState } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';

export interface Candidate {
  readonly heroData: HeroData;
  readonly state: HeroOutState;
}

const reasons: Partial<Record<HeroOutState, number>> = {
  [HeroOutState.out]: 3298,
  [HeroOutState.capture]: 3299,
  [HeroOutState.dead]: 4050,
};

/** A hero who could take a position, or why he can't now. */
export class SelectHeroCardRender extends choiceRow(HeroIconBase)<Candidate> {
  protected override dataChanged(): void {
    const { heroData: hero, state } = this.data;
    const reason = reasons[state];
    // Some battles also take heroes who are on the way: of these it says nothing.
    const isHome = !hero.getIsOut() && !hero.getIsCaptured() && !hero.getIsDead();
    showChoice(this, {
      ...heroChoice(this.icon, hero),
      ...(reason ? { note: App.tr(reason), isOff: true } : isHome && { note: App.tr(3205), mood: 'good' }),
    });
    fingerWaitsAt(this, this.index === 0 && 'hero_select_1');
  }
}
