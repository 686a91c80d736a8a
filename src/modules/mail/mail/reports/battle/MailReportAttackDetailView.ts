import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import { DotMsgTwoRes } from '#modules/world/world/records/DotMsgTwoRes.ts';
import { siteCard } from '../../../fights/TargetCard.ts';
import type { FightVo } from '../../../records/FightVo.ts';
import type { ReportMsg } from '../../../records/ReportMsg.ts';
import { isKind, RpTargetType } from '../../../records/RpTargetType.ts';
import { MailConst } from '../../MailConst.ts';
import { openFormation } from '../frame/openFormation.ts';
import { ReportScreen } from '../frame/ReportScreen.ts';
import { reportKindOf } from '../reportKinds.ts';
import { MailReportAtkDetailUserView } from '../sections/MailReportAtkDetailUserView.ts';
import { MailReportDetailFightGet } from '../sections/MailReportDetailFightGet.ts';
import { MailReportDetailTrapView } from '../sections/MailReportDetailTrapView.ts';
import { MailReportJailItem } from '../sections/MailReportJailItem.ts';
import { gainsOf, offersOf, opponentIn, showsGains, titleOf } from './battleRules.ts';
import { playStored } from './playStored.ts';

export interface BattleOptions {
  /** Which fight of the report; with `rpMore` it is one of a rally. */
  readonly index?: number;
  readonly rpMore?: boolean;
  readonly fromShare?: boolean | undefined;
  readonly fromResult?: boolean;
  /** The alliance's arena: the fight to play, and its id there. */
  readonly rf?: BattleReport;
  readonly uid?: number | string;
}

/** One fight of a report, or what an army has gathered. */
export class MailReportAttackDetailView extends ReportScreen {
  protected override _resGroup = 'release_reportAttack';
  private options: BattleOptions = {};
  private fight: FightVo | undefined;
  /** Came with the report, and is played without asking the server. */
  private stored: BattleReport | undefined;
  private battleType = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // One fight of a rally has a way back to the rally, and its cross closes both.
    this.toRallyBtn.on('tap', this.onClickBack, this);
    this.fullDlg.setBackHandler(() => (this.options.rpMore ? this.onClickClose() : this.onClickBack()), this);
    this.fullDlg.setCloseNewGudie('report_close_btn');
    this.chatBtn.on('tap', this.clickChat, this);
    this.replayBtn.on('tap', this.clickReplay, this);
  }

  /** Reports of the campaign and the boss bring their fight in place of options. */
  override open(report: ReportMsg, given: BattleOptions | BattleReport = {}, battleType = 0): void {
    const kind = report.getTargetType();
    const isFight = 'acts' in given;
    this.options = isFight ? {} : (given as BattleOptions);
    this.stored = isFight ? given : this.options.rf;
    this.battleType = battleType;
    this.begin(report, this.options.fromShare);
    const fight = report.getFightTop()?.[this.options.index ?? 0];
    this.fight = fight;
    this.toRallyBtn.visible = !!this.options.rpMore;
    this.titleLb.markup = titleOf(report);
    this.replayBtn.label = App.tr(fight || isKind(kind, 'SYSCITYWAR') || this.stored ? 7471 : 7500);
    this.offer(offersOf(report, fight, this.fromShare));
    if (fight) this.showFight(fight);
    else {
      this.showTarget(7428, siteCard(report));
      this.addGains('zb_font_caijihuode_png');
      this.fillHead();
    }
  }

  private showFight(fight: FightVo): void {
    const { report, options } = this;
    const [kind, isOwnAttack] = [report.getTargetType(), report.isBlo()];
    const kept = reportKindOf(kind);
    const hasAttackWon = options.rpMore || kept?.isOfTeam ? fight.getIsAtkWin() : report.isSuc();
    const isWon = isOwnAttack === hasAttackWon;
    this.showOutcome(isWon);

    const sides = this.scrCont.add(new MailReportAtkDetailUserView(fight));
    sides.refreshView(isOwnAttack);
    if (kept?.namesMonsters) sides.setRightName();
    if (kept?.hidesProsperity) sides.hideProGp();

    if (showsGains(report, fight, !!options.rpMore)) this.addGains('zb_font_zhandoudeshi_png');
    if (fight.getJail().length > 0)
      this.addSection(isWon ? 'zb_font_fhwj_png' : 'zb_font_bfwj_png', () => new MailReportJailItem(fight.getJail()));
    if (kind === RpTargetType.PLAYER && fight.getTrap().length > 0)
      this.addSection('zb_font_cfxj_png', () => new MailReportDetailTrapView().updateAttaList(fight.getTrap()));
    this.addArmies(fight, isOwnAttack);
  }

  private addGains(title: string): void {
    this.addSection(title, () => new MailReportDetailFightGet(gainsOf(this.report, this.fight, !!this.options.rpMore)));
  }

  // ---- taps ----

  protected placeToFind(): Point | undefined {
    const { report } = this;
    const ofFight = this.options.rpMore ? opponentIn(report, this.fight)?.getAvoPoint() : undefined;
    return ofFight ?? (report.isBlo() ? report.getTargetPoint() : report.getSponsorPoint());
  }

  protected override share(channel: 1 | 2): void {
    const kept = reportKindOf(this.report.ty);
    if (kept?.share) kept.share(this.report, channel, this.options.uid);
    else super.share(channel);
  }

  protected override onClickClose(): void {
    super.onClickClose();
    App.ViewManager.close(ViewConst.MailReportTeamAttkDetail);
  }

  /** A rally that lies below stays. */
  private onClickBack(): void {
    if (this.options.fromResult) reportKindOf(this.report.getTargetType())?.backToResult?.();
    App.ViewManager.closeView(this);
  }

  private clickReplay(): void {
    const { report, fight, stored, fromShare } = this;
    const { fromResult = false, rpMore = false } = this.options;
    const [kind, replay] = [report.getTargetType(), fight?.getFightId() ?? 0];
    const kept = reportKindOf(kind);
    if (stored) {
      playStored(stored, kind, this.battleType);
      App.ViewManager.closeView(this);
    } else if (!fight) this.loadTarget((target) => (target ? openFormation(EmbattleType.MINE, target) : say(3617)));
    else if (kept?.replay) kept.replay(replay, fromShare);
    else
      this.applyFunc(
        MailConst.MAIL_REPORT_RECALL_REQ,
        replay,
        kind,
        report,
        fromShare,
        fromResult,
        rpMore,
        kept?.cross,
      );
  }

  private clickChat(): void {
    const opponent = opponentIn(this.report, this.fight);
    if (!opponent) return;
    const { id: qq, n, wig, ic, vipLv: vlv, lv: al, pvo = { x: 0, y: 0 } } = opponent;
    modelOf(ControllerConst.Chat)?.addToPrivateChat(
      new DotMsgTwoRes({ qq, n, wig, ic: Number(ic), vlv, al, sc: 0, lv: 0, ...pvo }),
    );
    App.ViewManager.open(ViewConst.ChatMain, ViewConst.PrivateChat, qq);
    this.onClickClose();
  }
}
