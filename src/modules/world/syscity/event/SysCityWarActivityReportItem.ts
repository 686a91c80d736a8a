import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { FightRow } from '#modules/mail/fights/FightRow.ts';
import type { AvaVo } from '#modules/mail/records/AvaVo.ts';
import type { ReportMsg } from '#modules/mail/records/ReportMsg.ts';

interface WarSide {
  readonly troops: number;
  readonly name: string;
  readonly lord: AvaVo;
}

interface WarFight {
  readonly win: number;
  readonly time: number;
  readonly atk: WarSide;
  readonly def: WarSide;
  readonly report: ReportMsg;
}

const sideOf = (lord: AvaVo, percentLeft: number): WarSide => ({
  lord,
  name: lord.getName(),
  troops: percentLeft / 100,
});

/** What the row shows of a report. */
export function warFightOf(report: ReportMsg): WarFight[] {
  const fight = report.getFightTop()?.[0];
  if (!fight) return [];
  const atk = sideOf(fight.getOff(), fight.getOffLeftTroopPercent(report.ackT));
  const def = sideOf(fight.getDefe(), fight.getDefeLeftTroopPercent(report.defT));
  return [{ report, atk, def, win: fight.getIsAtkWin() ? 1 : 0, time: report.getSendTime() }];
}

/** A battle for a city. A tap opens its report. */
export class SysCityWarActivityReportItem extends FightRow<WarSide, WarFight> {
  protected override childrenCreated(): void {
    this.chosenImg.visible = false;
    this.on('tap', () => App.ViewManager.open(ViewConst.MailReportAttkDetail, this.data.report));
  }

  protected headOf = ({ lord }: WarSide): AvaVo => lord;

  /** Guards are called after their city. */
  protected showOrigin(line: Label, { lord }: WarSide): void {
    const city = lord.getCityName();
    line.text = lord.getIsNpc() && city ? city + App.tr(3474) : lord.getLeagueName();
  }
}
