import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { getDotKeyByViewDotMsg } from '#modules/world/world/rules/tiles.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import type { TargetCard } from '../../../fights/TargetCard.ts';
import { MailConfig } from '../../../records/MailConfig.ts';
import { ReportMsg } from '../../../records/ReportMsg.ts';
import { lifeLeftText } from '../../lifeLeftText.ts';
import { MailConst } from '../../MailConst.ts';
import type { MailController } from '../../MailController.ts';
import { ReportFrame } from './ReportFrame.ts';

/** What the reports of the mailbox have in common: words, life left, and its buttons. */
export abstract class ReportScreen extends ReportFrame<MailController> {
  protected report = new ReportMsg({ id: 0 });
  private readonly life = new Ticker(this, () => {
    this.delTimeLb.markup = lifeLeftText(this.report);
  });
  /** Looks up the target, and what happens then. Of others' answers nothing follows: two reports may be open. */
  private lookUp: { readonly request: ServerRequest; loaded(target: ViewDotMsg | undefined): void } | undefined;

  /** Where the map goes when the player wants to find it. */
  protected abstract placeToFind(): Point | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.collectBtn.on('tap', this.clickCollect, this);
    this.deleteBtn.on('tap', this.deleteReport, this);
    this.findBtn.on('tap', this.clickFind, this);
  }

  /** The first step of every `open`, which may come again without a `close`. */
  protected begin(report: ReportMsg, fromShare = false): void {
    this.clear(fromShare);
    this.report = report;
    this.lookUp = undefined;
    this.life.start(new Countdown(report.getEndTime() / 1000));
    this.sendTimeLb.markup = App.tr(7494, DateUtils.formatByType(report.getSendTime()));
    this.titleLb.markup = report.getFilledContent();
  }

  override close(): void {
    this.life.stop();
    this.lookUp = undefined;
    super.close();
  }

  // ---- what it shows ----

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

  // ---- taps ----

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
    const request = this.applyControllerFunc(ControllerConst.World, WorldConst.WORLD_LOADDOT_REQ, tile);
    this.lookUp = request && { request, loaded };
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { lookUp } = this;
    if (!lookUp || notice !== ProtoType.WORLD_LOADDOT_RES || App.MessageCenter.answered !== lookUp.request) return;
    const dot = modelOf(ControllerConst.World)?.getViewDot();
    lookUp.loaded(
      dot && dot.t === this.report.getTargetType() ? new ViewDotMsg(dot, getDotKeyByViewDotMsg(dot)) : undefined,
    );
  }
}
