import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { ArenaReportAtkDetailUserView } from '#modules/mail/fights/ArenaReportAtkDetailUserView.ts';
import type { VersusSide } from '#modules/mail/fights/SidePanel.ts';
import { MailConst } from '#modules/mail/mail/MailConst.ts';
import { ReportFrame } from '#modules/mail/mail/reports/frame/ReportFrame.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { ArenaConst, ReportType } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';
import type { ArenaSide } from '../messages.ts';
import type { ArenaFightRepotRes } from '../records/ArenaFightRepotRes.ts';

interface Shown {
  readonly report: ArenaFightRepotRes;
  readonly fromShare?: boolean;
  /** The list from which it comes; without one it counts as the player's own. */
  readonly reportType?: ReportType;
  /** The way back leads to the result of the fight. */
  readonly fromResult?: boolean;
}

/** An NPC is looked up as a monster first, and then as a group. */
function sideOf(
  { name, level, icon, wid, vipLv, tarId = 0, br = 0, ar = 0, ln }: ArenaSide,
  isNpc: boolean,
): VersusSide {
  const npc = isNpc ? (NpcConfig.getMonster(tarId) ?? NpcConfig.getGroup(tarId)) : undefined;
  const change = ar - br;
  const lines = [ln ? escapeMarkup(ln) : '', App.tr(change > 0 ? 10466 : 10465, Math.abs(change))].filter(Boolean);
  return npc
    ? { name, level: npc.level ?? level, head: { picture: npc.icon }, lines }
    : { name, level, head: { icon: Number(icon), wid, vipLv }, lines };
}

const nobody: ArenaSide = { name: '', level: 0 };

/** A fight for a place in the arena. */
export class ArenaReportDetailView extends ReportFrame<ArenaController> {
  private report!: ArenaFightRepotRes;
  private list: ReportType = ReportType.MYREPORT;
  private fromResult = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.fullDlg.setBackHandler(this.goBack, this);
    this.replayBtn.on('tap', this.replay, this);
  }

  override open({ report, fromShare = false, reportType, fromResult = false }: Shown): void {
    this.clear(fromShare);
    this.report = report;
    this.list = reportType ?? ReportType.MYREPORT;
    this.fromResult = fromResult;
    const isAtk = report.getIsAtk();
    this.showOutcome(report.getIsVictory());
    this.offer({ share: this.list === ReportType.MYREPORT, replay: true });
    // Whoever finds it in the chat has not fought himself.
    const titled = fromShare ? ReportType.GODREPORT : this.list;
    const fill = report.getFill(titled).map((value) => escapeMarkup(String(value)));
    this.titleLb.markup = App.tr(report.getContent(titled), ...fill);
    this.sendTimeLb.text = DateUtils.formatByType(report.ot);
    const attacker = sideOf(report.ainfo ?? nobody, false);
    const defender = sideOf(report.dinfo ?? nobody, report.getIsNpc());
    this.scrCont.add(new ArenaReportAtkDetailUserView(report, attacker, defender, isAtk));
    this.addArmies({ offF: report.af, defeF: report.df }, isAtk, true);
  }

  protected share(channel: 1 | 2): void {
    this.applyFunc(ArenaConst.ARENA_REPORT_SHARE_REQ, this.report.rid, channel, this.list);
  }

  private replay(): void {
    this.applyControllerFunc(
      ControllerConst.Mail,
      MailConst.MAIL_REPORT_RECALL_REQ,
      this.report.rid,
      RpTargetType.ARENA,
    );
  }

  private goBack(): void {
    App.ViewManager.close(ViewConst.MailReportTeamAttkDetail);
    const result = this.controller.model.getCurReportResult();
    if (this.fromResult && result) SequeneceUtils.showArenaFightResultView(result, EmbattleType.ARENAEMBATTLE, false);
    App.ViewManager.closeView(this);
  }
}
