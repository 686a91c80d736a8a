import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailConfig } from '../../records/MailConfig.ts';
import { MailConst } from '../MailConst.ts';
import type { MailController } from '../MailController.ts';
import { MailUtil } from '../MailUtil.ts';
import { MailInboxView } from './MailInboxView.ts';
import { MailReportView } from './MailReportView.ts';
import { MailSaveView } from './MailSaveView.ts';
import { MailViewSkin } from './MailViewSkin.ts';

const { Mail, MailReport, MailInbox, MailSave } = ViewConst;

/** The mailbox: reports, the inbox, and the reports that were saved. */
export class MailView extends viewOf(MailViewSkin)<MailController> {
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(Mail, MailReport, { MailReportView }, this.pageGrp);
    App.ViewManager.registerSub(Mail, MailInbox, { MailInboxView }, this.pageGrp);
    App.ViewManager.registerSub(Mail, MailSave, { MailSaveView }, this.pageGrp);
  }

  override open(tab: typeof MailReport | typeof MailInbox | typeof MailSave = MailReport): void {
    super.open();
    this.dataReloaded();
    this.tabs.openSeclectView(tab);
  }

  override dataReloaded(): void {
    this.applyFunc(MailConst.MAIL_REPORT_SAVE_LOAD_REQ);
    this.updateByModel();
  }

  override updateByModel(): void {
    const saved = this.controller.model.getCollectMailList().length;
    this.tabs.updateBtnRedPoint(MailReport, MailUtil.getReportRed());
    this.tabs.updateBtnRedPoint(MailInbox, MailUtil.getBoxRed());
    this.tabs.updateBtnName(MailSave, App.tr(7403, saved, MailConfig.getInitValue('keepNum')));
  }
}
