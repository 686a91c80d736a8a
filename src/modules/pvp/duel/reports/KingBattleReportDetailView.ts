import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ArenaReportAtkDetailUserView } from '#modules/mail/fights/ArenaReportAtkDetailUserView.ts';
import type { VersusSide } from '#modules/mail/fights/SidePanel.ts';
import { MailConst } from '#modules/mail/mail/MailConst.ts';
import { ReportFrame } from '#modules/mail/mail/reports/frame/ReportFrame.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { ReportType } from '../../arena/ArenaConst.ts';
import { KingBattleConst } from '../KingBattleConst.ts';
import type { KingBattleController } from '../KingBattleController.ts';
import type { KingBattleAvatarVo, KingBattleReportVo } from '../records/KingBattleReportVo.ts';

interface Shown {
  readonly report: KingBattleReportVo;
  readonly fromShare?: boolean;
  /** The list from which it comes; without one it counts as the player's own. */
  readonly reportType?: ReportType;
}

function sideOf(side: KingBattleAvatarVo): VersusSide {
  const { name, level, icon, wid, vipLv, win } = side;
  return { name, level, head: { icon, wid, vipLv }, lines: [App.tr(10742, win, side.getWinRate())] };
}

/** A king's duel. */
export class KingBattleReportDetailView extends ReportFrame<KingBattleController> {
  private report!: KingBattleReportVo;
  /** Over a duel of others: how it went for each of them. */
  private readonly marks = [{ left: 54 }, { right: 54 }].map((side) =>
    assign(new Image(), { top: 172, width: 150, height: 48, ...side }),
  );

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const mark of this.marks) this.fullDlg.add(mark);
    this.fullDlg.setBackHandler(this.goBack, this);
    this.replayBtn.on('tap', this.replay, this);
  }

  override open({ report, fromShare = false, reportType = ReportType.MYREPORT }: Shown): void {
    const isOwn = reportType === ReportType.MYREPORT;
    const { mvo, dvo, mf, df, ot } = report;
    this.clear(fromShare);
    this.report = report;
    this.showOutcome(report.getIsWin());
    for (const mark of this.marks) mark.visible = !isOwn;
    if (!isOwn) this.showWinner(report.getIsWin());
    this.offer({ share: isOwn, replay: true });
    const names = [isOwn && !fromShare ? App.tr(10741) : mvo.name, dvo.name];
    this.titleLb.markup = names.map((name) => escapeMarkup(name)).join(' – ');
    this.sendTimeLb.text = DateUtils.formatByType(ot);
    this.scrCont.add(new ArenaReportAtkDetailUserView(report, sideOf(mvo), sideOf(dvo), true));
    this.addArmies({ offF: mf, defeF: df }, true, true);
  }

  private showWinner(isLeft: boolean): void {
    this.titleImg.source = isLeft ? 'v1_bg_slbj2_png' : 'v1_bg_sbbj2_png';
    for (const [at, mark] of this.marks.entries())
      mark.source = isLeft === (at === 0) ? 'v1_font_shengli_b_png' : 'v1_font_shibai_b_png';
  }

  override close(): void {
    super.close();
    this.showRise();
  }

  /** What the duel has brought, the match screen shows only now that the player sees it again. */
  private showRise(): void {
    const { model } = this.controller;
    const screen = App.ViewManager.getOpenView(ViewConst.KingBattle);
    const [segment, star] = [model.getSgAnimData(), model.getStarAnimData()];
    if (!screen || !(segment ?? star)) return;
    if (segment) screen.playRankEffect(segment);
    else if (star) screen.playStarEffect(star);
    model.removeAnimData();
  }

  protected share(channel: 1 | 2): void {
    this.applyFunc(KingBattleConst.KINGBATTLE_SHARE_REPORT_REQ, this.report.reportId, channel);
  }

  private replay(): void {
    const { report } = this;
    this.controller.model.setCurReport(report);
    const request = MailConst.MAIL_REPORT_RECALL_REQ;
    this.applyControllerFunc(ControllerConst.Mail, request, report.reportId, RpTargetType.KINGBATTLE);
  }

  private goBack(): void {
    App.ViewManager.close(ViewConst.MailReportTeamAttkDetail);
    App.ViewManager.closeView(this);
  }
}
