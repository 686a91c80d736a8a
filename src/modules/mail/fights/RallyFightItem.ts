import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import type { AvaVo } from '../records/AvaVo.ts';
import type { ReportMsg } from '../records/ReportMsg.ts';
import { FightRow } from './FightRow.ts';

interface RallySide {
  readonly troops: number;
  readonly name: string;
  readonly avo: AvaVo;
}

/** One fight of the report `rp`. `blo` says that the rally is the player's side. */
export interface RallyFight {
  readonly win: number;
  readonly time: number;
  readonly atk: RallySide;
  readonly def: RallySide;
  readonly blo: boolean;
  readonly rp: ReportMsg;
  readonly index: number;
  readonly fromShare: boolean;
}

/** One fight of a rally. A tap opens its report. */
export class RallyFightItem extends FightRow<RallySide, RallyFight> {
  protected override childrenCreated(): void {
    this.on('tap', () => this.openFight(this.data));
  }

  protected override dataChanged(): void {
    const { index, blo, atk } = this.data;
    this.name = `fight${index}`;
    this.chosenImg.visible = blo && atk.avo.getId() === modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id;
    super.dataChanged();
  }

  protected headOf = ({ avo }: RallySide): AvaVo => avo;

  protected showOrigin(line: Label, { avo }: RallySide): void {
    line.text = avo.ln;
  }

  protected openFight({ rp, index, fromShare }: RallyFight): void {
    controllerOf(ControllerConst.Mail)?.saveFightIndex(index);
    App.ViewManager.open(ViewConst.MailReportAttkDetail, rp, { index, rpMore: true, fromShare });
  }
}
