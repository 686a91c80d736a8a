import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { App } from '#framework/App.ts';
import { HeroOutState } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { absenceOf } from '#modules/hero/widgets/absence.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';

export interface Candidate {
  readonly heroData: HeroData;
  readonly state: HeroOutState;
}

/** A hero who could take a position, or why he can't now. */
export class SelectHeroCardRender extends choiceRow(HeroIconBase)<Candidate> {
  protected override dataChanged(): void {
    const { heroData: hero, state } = this.data;
    const absence = absenceOf(hero);
    // Some battles also take heroes who are away: of these it says nothing.
    const isOff = !!absence && state !== HeroOutState.none;
    showChoice(this, {
      ...heroChoice(this.icon, hero),
      ...(isOff ? { note: App.tr(absence), isOff } : !absence && { note: App.tr(3205), mood: 'good' }),
    });
    fingerWaitsAt(this, this.index === 0 && 'hero_select_1');
  }
}
