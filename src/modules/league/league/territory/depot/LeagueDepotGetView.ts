import { depotChooser } from './depotChooser.ts';
import { LeagueDepotGetItem } from './LeagueDepotSaveItem.ts';

/** A member chooses what an army brings home of what he has stored. */
export class LeagueDepotGetView extends depotChooser(LeagueDepotGetItem, {
  order: 17,
  about: [5207, 5333],
  send: 5229,
}) {
  protected getOwned = (id: number): number => this.getStored(id);
  protected getMost = (id: number): number => this.getStored(id);
}
