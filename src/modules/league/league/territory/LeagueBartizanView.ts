import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueTowerInfoVo } from '../records/LeagueTowerInfoVo.ts';
import { buildingView } from './buildingView.ts';
import { LeagueBartizanItem } from './LeagueBartizanItem.ts';

/** A watchtower: whom it has hit, and how hard. */
export class LeagueBartizanView extends buildingView(LeagueBartizanItem, false) {
  override open(dot: ViewDotMsg): void {
    this.showHarm(0);
    super.open(dot);
  }

  protected load(dot: ViewDotMsg): void {
    this.applyFunc(LeagueConst.LEAGUE_TOWER_HARM_REQ, dot.getAllianceId() ?? 0, dot.getLeagueBuildId() ?? 0);
  }

  private showHarm(total: number): void {
    this.infoLb.text = App.tr(5200, formatCount(total));
  }

  override updateByModel(model: BaseModel, notice?: Notice, ...details: unknown[]): void {
    super.updateByModel(model, notice, ...details);
    if (notice !== ProtoType.LEAGUE_TOWER_HARM_RES) return;
    const [total, victims] = details as [number, LeagueTowerInfoVo[]];
    this.showHarm(total);
    this.showRows(victims);
  }
}
