import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { ArenaReportAtkDetailUserView } from '#modules/mail/fights/ArenaReportAtkDetailUserView.ts';
import type { VersusSide } from '#modules/mail/fights/SidePanel.ts';
import { MailConst } from '#modules/mail/mail/MailConst.ts';
import { ReportFrame } from '#modules/mail/mail/reports/frame/ReportFrame.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { BloodWarConst } from '../BloodWarConst.ts';
import type { BloodWarController } from '../BloodWarController.ts';
import type { ChallengeFightRepotRes } from '../records/ChallengeFightRepotRes.ts';
import { BloodWarFightGet } from './BloodWarFightGet.ts';

function enemyOf({ gid, mid = 0 }: ChallengeFightRepotRes): VersusSide {
  const group = gid ? NpcConfig.getGroup(gid) : undefined;
  const monster = NpcConfig.getMonster(mid);
  if (gid && group) return { name: group.name, level: group.level, head: { group: gid } };
  return { name: monster?.name ?? '', level: monster?.level ?? 1, head: { picture: monster?.icon ?? '' } };
}

/** A fight of the blood war. */
export class BloodWarRpDetailView extends ReportFrame<BloodWarController> {
  protected override _resGroup = 'release_blreport';
  private report!: ChallengeFightRepotRes;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.replayBtn.on('tap', this.replay, this);
  }

  override open(report: ChallengeFightRepotRes, fromShare = false): void {
    this.clear(fromShare);
    this.report = report;
    const { cid, order, ot, avo, af, df } = report;
    this.showOutcome(!!report.win);
    this.offer({ share: true, replay: true });
    this.titleLb.text = App.tr(7836, cid, order);
    this.sendTimeLb.text = App.tr(7832, DateUtils.formatByType(ot));
    const { name = '', level = 1, icon = 0, wid, vipLv } = avo ?? {};
    const player = { name, level, head: { icon, wid, vipLv } };
    this.scrCont.add(new ArenaReportAtkDetailUserView(report, player, enemyOf(report), true));
    this.addSection('zb_font_zdhd_png', () => new BloodWarFightGet(report));
    this.addArmies({ offF: af, defeF: df }, true);
  }

  protected share(channel: 1 | 2): void {
    this.applyFunc(BloodWarConst.CHALLENGE_SHARE_REPORT_REQ, this.report.rid, channel);
  }

  private replay(): void {
    const { rid } = this.report;
    const request = MailConst.MAIL_REPORT_RECALL_REQ;
    this.applyControllerFunc(ControllerConst.Mail, request, rid, RpTargetType.BLOODWAR, undefined, this.fromShare);
  }
}
