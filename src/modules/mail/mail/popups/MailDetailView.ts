import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { showWithEmojis } from '#common/emoji/showWithEmojis.ts';
import { PageArrows } from '#common/paging/PageArrows.ts';
import { formatLevel } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailConfig } from '../../records/MailConfig.ts';
import type { MailMsg } from '../../records/MailMsg.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';
import { lifeLeftText } from '../lifeLeftText.ts';
import { MailConst, MailSenderType } from '../MailConst.ts';
import type { MailController } from '../MailController.ts';
import { MailDetailViewSkin } from './MailDetailViewSkin.ts';

/** More attachments than these scroll in a grid. */
const mostInRow = 4;
/** The height that a window gives up when it has no buttons. */
const buttonsRoom = 70;

/** One mail with its attachments, or a report that is only a notice. */
export class MailDetailView extends viewOf(MailDetailViewSkin)<MailController> {
  private mail: MailMsg | undefined;
  private mostText = 0;

  protected override childrenCreated(): void {
    new PageArrows(this.textScroller);
    this.getBtn.on('tap', () => this.mail && this.applyFunc(MailConst.MAIL_GET_REQ, this.mail.getId()));
    this.informBtn.on('tap', () => this.mail && App.ViewManager.open(ViewConst.Inform, this.mail));
  }

  override open(...[shown, mode]: [mail: MailMsg, mode?: 1] | [report: ReportMsg, mode: 2]): void {
    super.open();
    this.mail = mode === 2 ? undefined : shown;
    this.showAttachments(this.mail?.getAttach() ?? []);
    if (mode === 2) this.showNotice(shown);
    else this.updateByMailMsg(shown);
    if (this.mail && !this.mail.getIsRead()) this.applyFunc(MailConst.MAIL_READ_REQ, this.mail.getId());
    // As high as the letter is long; a long one scrolls.
    this.textGrp.height = Math.min(this.mostText, Math.max(96, this.contentLb.height + 32));
    this.textScroller.scrollY = 0;
    fitWindow(this.dlg, this.middle);
    if (!this.getBtn.visible && !this.informBtn.visible) this.dlg.dlgHeight -= buttonsRoom;
  }

  override close(): void {
    this.mail = undefined;
    super.close();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (!this.mail || notice !== ProtoType.MAIL_ATTACHE_OBTAIN_RES) return;
    // Since a reconnect the inbox has another record of it.
    this.mail = this.controller.model.mailOf(this.mail.getId()) ?? this.mail;
    this.updateByMailMsg(this.mail);
  }

  private showAttachments(attached: readonly Reward[]): void {
    const cells = attached
      .filter(({ k }) => k)
      .map(({ k, v }) => ({ item: { id: k, c: v }, showName: true, showNum: true }));
    const isGrid = cells.length > mostInRow;
    this.attachTitle.visible = cells.length > 0;
    this.attachRow.visible = cells.length > 0 && !isGrid;
    this.attachGrid.visible = isGrid;
    this.attachRow.data = isGrid ? [] : cells;
    this.attachGrid.refreshList(isGrid ? cells : []);
    this.mostText = isGrid ? 140 : cells.length > 0 ? 260 : 360;
  }

  private updateByMailMsg(mail: MailMsg): void {
    const type = mail.getSenderType();
    const sender = escapeMarkup(mail.getSender());
    const isOfAlliance = type === MailSenderType.ALLIANCE;
    this.showHead(mail);
    this.senderLb.markup =
      isOfAlliance || type === MailSenderType.LEAGUEINVITE
        ? App.tr(7408, sender, formatLevel(mail.getSenderLv()), mail.getSenderVipLv())
        : App.tr(7414, sender);
    if (isOfAlliance) showWithEmojis(escapeMarkup(mail.getContent()), this.contentLb);
    else this.contentLb.textFlow = StringUtils.formatTextFlow(mail.getContent(), ...mail.getFill());

    this.informBtn.visible = isOfAlliance;
    this.getBtn.visible = mail.getIsAttach();
    this.getBtn.enabled = !mail.getIsGot();
    this.getBtn.label = App.tr(mail.getIsGot() ? 7412 : 7413);
    if (mail.getIsAttach() && !mail.getIsGot()) this.getBtn.playBtnGetEffect();
    else this.getBtn.removeBtnGetEffect();
  }

  private showNotice(report: ReportMsg): void {
    this.showHead(report);
    this.senderLb.markup = report.getImt()
      ? App.tr(7414, MailConfig.getSysMail(report.getTid())?.sendname ?? '')
      : App.tr(7456, escapeMarkup(report.getSn()), report.getSlv());
    this.contentLb.textFlow = StringUtils.formatTextFlow(report.getFilledContent());
    this.getBtn.visible = this.informBtn.visible = false;
  }

  private showHead(shown: MailMsg | ReportMsg): void {
    this.subjectLb.markup = App.tr(7409, escapeMarkup(shown.getTitle()));
    this.timeLb.markup = App.tr(3604, DateUtils.formatByType(shown.getSendTime()));
    this.lifeLb.markup = lifeLeftText(shown);
  }
}
