import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { App } from '#framework/App.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';

export interface Candidate {
  readonly hList: HeroData;
  readonly ofData: OfficerRow;
}

/** A hero for an office of the army; marked if he has one already. */
export class OfficialHeroCard extends choiceRow(HeroIconBase)<Candidate> {
  protected override dataChanged(): void {
    const { hList } = this.data;
    const isAppointed = hList.ofc === 1;
    showChoice(this, {
      ...heroChoice(this.icon, hList),
      ...(isAppointed ? { note: App.tr(7008), isOff: true } : { note: App.tr(3205), mood: 'good' }),
    });
  }
}
