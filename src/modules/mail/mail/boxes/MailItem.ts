import { StringUtils } from '#common/text/StringUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { MailItemSkin, rowGround } from '../../fights/MailItemSkin.ts';
import type { MailMsg } from '../../records/MailMsg.ts';
import { MailSenderType } from '../MailConst.ts';

export class MailItem extends rowOf(MailItemSkin)<MailMsg> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const mail = this.data;
    const [isRead, sender] = [mail.getIsRead(), escapeMarkup(mail.getSender())];
    const isFromLord = mail.getSenderType() === MailSenderType.ALLIANCE;
    this.bgImg.source = rowGround(isRead);
    this.iconImg.source = isRead ? 'v1_img_xinkai_png' : 'v1_img_xinbi_png';
    this.titleLb.markup = App.tr(isRead ? 3603 : 7487, escapeMarkup(StringUtils.getSubChar(mail.getTitle(), 20)));
    this.lineLb.markup = isFromLord
      ? App.tr(3600, sender, mail.getSenderLv(), mail.getSenderVipLv())
      : App.tr(7489, sender);
    this.timeLb.markup = App.tr(7489, DateUtils.formatByType(mail.getSendTime()));
    this.giftImg.visible = mail.getIsAttach() && !mail.getIsGot();
    this.newImg.visible = !isRead;
  }
}
