import { commonList } from '#common/lists/nodes.ts';
import { leadButton } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ReportRow } from '#modules/mail/fights/ReportRow.ts';
import type { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import { PassGeneralConst } from './PassGeneralConst.ts';
import type { PassGeneralController } from './PassGeneralController.ts';

/** A fight of the expedition; lost ones are grey. None is marked as read or unread. */
class PassGeneralRptItemView extends ReportRow<ReportMsg> {
  protected tell(report: ReportMsg) {
    return {
      picture: report.getImgIcon(),
      isRead: report.isuc !== 1,
      title: report.getTitle(),
      line: report.getFilledContent(),
      time: report.getSendTime(),
    };
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.newImg.visible = false;
    this.readImg.visible = false;
  }
}

const PassGeneralReportSkin = skin(
  { width: '100%', height: '100%' },
  commonList('reportGp', { ...between(176, 0), row: PassGeneralRptItemView, gap: 8 }),
  emptyNote(
    'nullLb',
    { scene: 'reports', title: tr(7473), line: tr(7531) },
    leadButton('fightBtn', { label: tr(7532), to: ViewMapingIndex.PassKillGeneral }),
  ),
);

/** The latest fights of the expedition. */
export class PassGeneralReportView extends viewOf(PassGeneralReportSkin)<PassGeneralController> {
  protected override childrenCreated(): void {
    this.reportGp.onSelect = (report) => {
      App.ViewManager.open(ViewConst.MailReportAttkDetail, report);
      this.controller.model.setCurOpenReport(report);
    };
  }

  override open(): void {
    super.open();
    this.dataReloaded();
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.applyFunc(PassGeneralConst.EXPEDITE_REPORT_REQ, this.controller.model.getRptVoList().length);
  }

  override updateByModel(): void {
    const reports = this.controller.model.getRptVoList();
    this.reportGp.refreshList(reports);
    this.nullLb.visible = reports.length === 0;
  }
}
