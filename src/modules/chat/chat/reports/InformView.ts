import { button, commonDlg } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { pictureLabel } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailConst } from '#modules/mail/mail/MailConst.ts';
import { ChatConst } from '../ChatConst.ts';
import type { ChatController } from '../ChatController.ts';
import { ChatUtils } from '../ChatUtils.ts';
import type { ChatMsg } from '../messages.ts';
import { ReasonChoice, reasonBoxes } from './reasons.ts';

const InformSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1029), dlgHeight: 660 },
    label('informedPlayerLb', { at: [34, 62, 280, 30], look: 'b' }),
    label('timeLb', { at: [314, 62, 244, 30], look: 'r s muted' }),
    image({ source: 'ui/field', at: [34, 98, 524, 142] }),
    pictureLabel('informConLb', { at: [50, 108, 492], look: 'lines', mostLines: 4 }),
    heading({ at: [34, 254, 524, 36] }, tr(1012)),
    reasonBoxes(302),
    label('ruleLb', { at: [34, 474, 524, 50], look: 'c s muted lines', text: tr(1009) }),
    windowButtons(button('sureBtn', { colour: 'red', label: tr(1029) })),
  ),
);

/** What is read of a mail. */
interface ReportedMail {
  getId(): number;
  getSender(): string;
  getSendTime(): number;
  getContent(): string;
}

/** Reports one chat message or mail. */
export class InformView extends viewOf(InformSkin)<ChatController> {
  private reasons!: ReasonChoice;
  private target!: ChatMsg | ReportedMail;

  protected override childrenCreated(): void {
    this.reasons = new ReasonChoice(this);
    this.sureBtn.on('tap', this.report, this);
  }

  override open(target: ChatMsg | ReportedMail): void {
    super.open();
    this.target = target;
    this.reasons.clear();
    if ('getSender' in target) this.show(target.getSender(), target.getSendTime(), escapeMarkup(target.getContent()));
    else this.show(target.sAct?.n ?? '', target.st, ChatUtils.getMsgContent(target));
  }

  private show(sender: string, time: number, markup: string): void {
    this.informedPlayerLb.text = App.tr(1010, sender);
    this.timeLb.text = App.tr(1011, DateUtils.formatByType(time));
    ChatUtils.transformForImgText(markup, this.informConLb);
  }

  private report(): void {
    const {
      target,
      reasons: { cause },
    } = this;
    if ('getSender' in target)
      this.applyControllerFunc(ControllerConst.Mail, MailConst.REPORT_MAIL_REQ, target.getId(), cause);
    else this.applyFunc(ChatConst.CHAT_REPORT_REQ, target.id ?? 0, target.c, cause);
  }
}
