import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { formatCount, formatLevel } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { HeroOutState } from '#modules/hero/hero/HeroConst.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';

export interface Candidate {
  readonly heroData: HeroData;
  readonly state: HeroOutState;
}

/** What a row shows of any hero who could be chosen. */
export function heroChoice(icon: HeroIconBase, hero: HeroData) {
  const { id, name, icon: head, kind, nature, quality, star, meridiansNum } = hero;
  icon.showName(false);
  // His level stands in words beside it.
  icon.update({ id, name, icon: head, kind, nature, quality, star, meridiansNum });
  return {
    name: name + hero.getQualityPlusStr(),
    values: [
      [HeroUtils.getHeroMarkByKind(kind), formatLevel(hero.level)],
      ['icon/attack', formatCount(hero.getSc())],
    ],
  } as const;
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
