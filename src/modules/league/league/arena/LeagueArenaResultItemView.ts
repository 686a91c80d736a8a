import { nameColour } from '#common/items/icons/nameColour.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { FightRow } from '#modules/mail/fights/FightRow.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { getJobName } from '../myLeague.ts';
import type { FighterInfoVo, LeagueArenaReportVo } from '../records/LeagueArenaReportVo.ts';

/** How long a fight is marked before its report opens. */
const markTime = 100;

/** A fight of the alliance's arena. A tap opens its report. */
export class LeagueArenaResultItemView extends FightRow<FighterInfoVo, LeagueArenaReportVo> {
  protected override childrenCreated(): void {
    this.on('tap', this.openFight, this);
    this.on('removed', () => App.TimerManager.removeAll(this));
  }

  protected override dataChanged(): void {
    this.name = `fight${this.data.uid}`;
    this.chosenImg.visible = false;
    super.dataChanged();
  }

  protected headOf = (lord: FighterInfoVo): FighterInfoVo => lord;

  protected showOrigin(line: Label, { job }: FighterInfoVo): void {
    const colour = nameColour(undefined, LeagueConfig.base[job]?.quality, true);
    line.textFlow = [{ text: getJobName(job), colour }];
  }

  private openFight(): void {
    const { data: fight } = this;
    // By then the row may show another fight.
    this.chosenImg.visible = true;
    App.TimerManager.doTimer(markTime, 1, () => this.openReport(fight), this);
  }

  private openReport({ uid }: LeagueArenaReportVo): void {
    this.chosenImg.visible = false;
    const known = modelOf(ControllerConst.League)?.arenaData?.getFightReportByUid(uid);
    if (known) App.ViewManager.open(ViewConst.MailReportAttkDetail, known.msg, { rf: known.rf, uid });
    else App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_VIEW_REPORT_REQ, uid);
  }
}
