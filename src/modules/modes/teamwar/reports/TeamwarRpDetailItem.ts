import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import {
  LeagueArenaResultItemView,
  type RallyFight,
  type RallySide,
} from '#modules/league/league/arena/LeagueArenaResultItemView.ts';

/** One fight of a team battle. Its report lies over that of the battle, and leads back to it by itself. */
export class TeamwarRpDetailItem extends LeagueArenaResultItemView {
  /** The lords of a team may live in different worlds. */
  protected override originOf({ avo }: RallySide): string {
    return avo.sn;
  }

  protected override openRally({ rp, index, fromShare }: RallyFight): void {
    App.ViewManager.open(ViewConst.MailReportAttkDetail, rp, { index, fromShare });
  }
}
