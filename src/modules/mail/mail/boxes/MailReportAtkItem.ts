import { DateUtils } from '#common/time/DateUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { ReportMsg } from '../records/ReportMsg.ts';
import { MailItemSkin, rowGround } from './MailItemSkin.ts';

export class MailReportAtkItem extends rowOf(MailItemSkin)<ReportMsg> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const report = this.data;
    const isRead = report.getIsRead();
    this.bgImg.source = rowGround(isRead);
    this.iconImg.source = report.getImgIcon();
    this.iconImg.grey = isRead;
    this.titleLb.markup = App.tr(7487, report.getTitle());
    this.lineLb.markup = report.getFilledContent();
    this.timeLb.markup = App.tr(7489, DateUtils.formatByType(report.getSendTime()));
    this.newImg.visible = !isRead;
    this.readImg.visible = isRead;
  }
}
