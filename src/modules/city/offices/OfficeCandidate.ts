import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { App } from '#framework/App.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { statecraftOf } from '#modules/hero/hero/rules/officeShare.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';
import { gainOf } from './officeGains.ts';

interface Candidate {
  readonly hero: HeroData;
  readonly office: OfficerRow;
  readonly isChosen: boolean;
}

/** A hero for an office of the city, with what he would bring there. */
export class OfficeCandidate extends choiceRow(HeroIconBase)<Candidate> {
  protected override dataChanged(): void {
    const { hero, office, isChosen } = this.data;
    const { name } = heroChoice(this.icon, hero);
    const isAppointed = hero.ifc === 1;
    const values = [['icon/officials', `${App.tr(7025)} ${statecraftOf(hero)}`]] as const;
    const note = isAppointed ? App.tr(7008) : gainOf(hero, office);
    showChoice(this, { name, values, note, isOff: isAppointed, mood: isAppointed ? 'muted' : 'good' });
    this.icon.selected(isChosen);
  }
}
