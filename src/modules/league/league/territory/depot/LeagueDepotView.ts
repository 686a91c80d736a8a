import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { LeagueConst } from '../../LeagueConst.ts';
import type { PersonDepotInfo } from '../../records/PersonDepotInfo.ts';
import { buildingView } from '../buildingView.ts';
import { LeagueDepotItem } from './LeagueDepotItem.ts';

/** The depot, and what each member has stored there. Of another alliance's depot nothing is known. */
export class LeagueDepotView extends buildingView(LeagueDepotItem, false) {
  protected override _resGroup = 'release_leaguedepot';

  override open(dot: ViewDotMsg): void {
    this.showTotals([]);
    super.open(dot);
  }

  protected load(): void {
    if (this.isOwn) this.applyFunc(LeagueConst.LEAGUE_DEPOT_LOOK_REQ);
    else this.showRows([]);
  }

  protected override statusOf(dot: ViewDotMsg): readonly [string, number?] | undefined {
    return dot.getIsDel() ? super.statusOf(dot) : undefined;
  }

  private showTotals(shares: readonly PersonDepotInfo[]): void {
    const total = shares.flatMap(({ rs }) => rs).reduce((sum, { v }) => sum + v, 0);
    this.infoLb.text = App.tr(5208, formatStock(total));
    this.armyLb.text = App.tr(5209, formatStock(shares.length));
  }

  override updateByModel(model: BaseModel, notice?: Notice, ...details: unknown[]): void {
    super.updateByModel(model, notice, ...details);
    if (notice !== ProtoType.LEAGUE_DEPOT_LOOK_RES && notice !== ProtoType.LEAGUE_DEPOT_UPDATE_PUSH) return;
    if (!this.isOwn) return;
    const [shares] = details as [PersonDepotInfo[]];
    this.showTotals(shares);
    this.showRows(shares);
  }
}
