import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { type RallyFight, RallyFightItem } from '#modules/mail/fights/RallyFightItem.ts';

/** One fight of a team battle. Its report lies over that of the battle, and leads back to it by itself. */
export class TeamwarRpDetailItem extends RallyFightItem {
  /** The lords of a team may live in different worlds. */
  protected override showOrigin(line: Label, { avo }: RallyFight['atk']): void {
    line.text = avo.sn;
  }

  protected override openFight({ rp, index, fromShare }: RallyFight): void {
    App.ViewManager.open(ViewConst.MailReportAttkDetail, rp, { index, fromShare });
  }
}
