import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { TroopsInfo } from '../records/TroopsInfo.ts';
import { LeagueFortGrassionItem } from './LeagueFortGrassionItem.ts';
import type { SiteArmy } from './TroopList.ts';

/** An army that gathers at the alliance's mine, or is on its way there. */
export class LeagueMineItem extends LeagueFortGrassionItem {
  protected override lineOf(army: SiteArmy): string {
    return App.tr(5198, formatStock(army instanceof TroopsInfo ? army.cs : 0));
  }

  /** Whoever the server lists is there already. */
  protected override timeOf = (army: SiteArmy): number => (army instanceof TroopsInfo ? 0 : army.getCd());
}
