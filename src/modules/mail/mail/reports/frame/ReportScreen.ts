import { PageArrows } from '#common/paging/PageArrows.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { getDotKeyByViewDotMsg } from '#modules/world/world/rules/tiles.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { lifeLeftText } from '../../lifeLeftText.ts';
import { MailConfig } from '../../MailConfig.ts';
import { MailConst } from '../../MailConst.ts';
import type { MailController } from '../../MailController.ts';
import { ReportMsg } from '../../records/ReportMsg.ts';
import { MailReportDetailItemView } from '../sections/MailReportDetailItemView.ts';
import { Fold } from './Fold.ts';
import { MailReportAtkDetailViewSkin } from './MailReportAtkDetailViewSkin.ts';
import type { TargetCard } from './TargetCard.ts';

/** Which buttons a report has, and whether it says when it will be deleted. */
export type Offers = Readonly<Record<'save' | 'share' | 'life' | 'find' | 'chat' | 'delete' | 'replay', boolean>>;

/** What the screens of all reports have in common: words, life left, the buttons of the mailbox, and a column of sections. */
export abstract class ReportScreen extends viewOf(MailReportAtkDetailViewSkin)<MailController> {
  protected report = new ReportMsg({ id: 0 });
  protected fromShare = false;
  private readonly life = new Ticker(this, () => {
    this.delTimeLb.markup = lifeLeftText(this.report.getEndTime());
  });
  /** Only the screen whose button was tapped acts on the world's answer; two may be open. */
  private awaitingTarget: ((target: ViewDotMsg | undefined) => void) | undefined;

  /** Where the map goes when the player wants to find it. */
  protected abstract placeToFind(): Point | undefined;

  protected override childrenCreated(): void {
    new PageArrows(this.scContent);
    this.fullDlg.setCloseHandler(this.onClickClose, this);
    this.collectBtn.on('tap', this.clickCollect, this);
    this.shareBtn.on('tap', () => this.shareMenu.ask(this.shareBtn, (channel) => this.share(channel)));
    this.deleteBtn.on('tap', this.deleteReport, this);
    this.findBtn.on('tap', this.clickFind, this);
  }

  /** The first step of every `open`, which may come again without a `close`. */
  protected begin(report: ReportMsg, fromShare = false): void {
    super.open();
    this.report = report;
    this.fromShare = fromShare;
    this.awaitingTarget = undefined;
    this.dropSections();
    this.shareMenu.hide();
    this.scContent.scrollY = 0;
    this.life.start(new Countdown(report.getEndTime() / 1000));
    this.sendTimeLb.markup = App.tr(7494, DateUtils.formatByType(report.getSendTime()));
    this.titleLb.markup = report.getFilledContent();
  }

  override close(): void {
    this.life.stop();
    this.awaitingTarget = undefined;
    this.dropSections();
    super.close();
  }

  // ---- what it shows ----

  protected showOutcome(isWon: boolean): void {
    this.fullDlg.title = App.tr(7429);
    this.titleImg.source = isWon ? 'v1_bg_slbj_png' : 'v1_bg_sbbj_png';
    this.tImg.source = isWon ? 'zb_img_tishidi_png' : 'zb_img_tishidi02_png';
    this.targetGrp.visible = false;
  }

  /** In place of an outcome: what was scouted, or where the army has gathered. */
  protected showTarget(title: number, { name, league, produce, bonus, picture, side }: TargetCard): void {
    this.fullDlg.title = App.tr(title);
    this.titleImg.source = 'v1_bg_sjbj_png';
    this.tImg.source = 'zb_img_tishidi02_png';
    this.targetGrp.visible = true;
    for (const [line, markup] of [
      [this.lbName, name],
      [this.lbLgName, league],
      [this.lbProduce, produce],
      [this.lbAdd, bonus],
    ] as const) {
      line.visible = !!markup;
      line.markup = markup ?? '';
    }
    this.imgRes.source = picture ?? '';
    this.gpPlayer.visible = !!side;
    if (typeof side === 'number') this.headIcon.setInfoData(side);
    else if (side) this.headIcon.setNpcIcon(side);
  }

  protected offer(offers: Offers): void {
    const isOwn = !this.fromShare;
    this.collectBtn.visible = offers.save && isOwn;
    this.shareBtn.visible = offers.share && isOwn;
    this.findBtn.visible = offers.find && isOwn;
    this.chatBtn.visible = offers.chat && isOwn;
    this.deleteBtn.visible = offers.delete && isOwn;
    this.replayBtn.visible = offers.replay;
    this.delTimeLb.visible = offers.life;
    const shown = [this.deleteBtn, this.findBtn, this.chatBtn, this.replayBtn].filter(({ visible }) => visible);
    for (const each of shown) each.width = [250, 250, 172, 128][shown.length - 1];
  }

  /** A header with the picture of its title, and below it what `build` makes each time it is opened. */
  protected addSection(title: string, build: () => Part, { isOpen = true, hasColumns = false, name = '' } = {}): void {
    const header = new MailReportDetailItemView({ stage: this.scrCont.children.length, lb: title }, !hasColumns);
    header.name = name || title;
    this.scrCont.add(new Fold(header, build, isOpen));
  }

  private dropSections(): void {
    for (const section of [...this.scrCont.children]) section.destroy();
  }

  // ---- taps ----

  protected onClickClose(): void {
    App.ViewManager.closeView(this);
  }

  protected share(channel: 1 | 2): void {
    this.applyFunc(MailConst.MAIL_REPORT_SHARE_REQ, this.report.getRc(), this.report.getId(), channel);
  }

  private clickCollect(): void {
    const { report } = this;
    if (report.getSave()) say(7440);
    else if (this.controller.model.getCollectMailList().length >= MailConfig.getInitValue('keepNum')) say(7442);
    else this.applyFunc(MailConst.MAIL_REPORT_SAVE_REQ, report.getRc(), report.getId());
  }

  private deleteReport(): void {
    const { report } = this;
    if (report.isCollect) this.applyFunc(MailConst.MAIL_REPORT_SAVE_DEL_REQ, report.getId());
    else this.applyFunc(MailConst.MAIL_REPORT_DEL_REQ, report.getRc(), report.getId());
    this.onClickClose();
  }

  private clickFind(): void {
    const { controller } = this;
    const place = this.placeToFind();
    this.onClickClose();
    controller.closeMailView();
    if (place) controller.applyControllerFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, place);
  }

  /** Asks the world for the report's target. Something of another kind that stands on its tile by now counts as nothing. */
  protected loadTarget(loaded: (target: ViewDotMsg | undefined) => void): void {
    const tile = this.report.getTargetPoint();
    if (!tile) {
      loaded(undefined);
      return;
    }
    this.awaitingTarget = loaded;
    const request = this.applyControllerFunc(ControllerConst.World, WorldConst.WORLD_LOADDOT_REQ, tile);
    // After a refusal the next reply belongs to somebody else.
    void request?.done().then(() => {
      if (this.awaitingTarget === loaded) this.awaitingTarget = undefined;
    });
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const loaded = this.awaitingTarget;
    if (!loaded || notice !== ProtoType.WORLD_LOADDOT_RES) return;
    this.awaitingTarget = undefined;
    const dot = modelOf(ControllerConst.World)?.getViewDot();
    loaded(dot && dot.t === this.report.getTargetType() ? new ViewDotMsg(dot, getDotKeyByViewDotMsg(dot)) : undefined);
  }
}
