import { askFirst } from '#common/alerts/askFirst.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, leadButton } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailConst } from '../MailConst.ts';
import type { MailController } from '../MailController.ts';
import { MailReportAtkItem } from './MailReportAtkItem.ts';
import { readReport } from './taps.ts';

const MailSaveViewSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { row: MailReportAtkItem, gap: 10, ...between(180) }),
  emptyNote(
    'emptyGrp',
    { scene: 'reports', title: tr(7511), line: tr(7512) },
    leadButton('reportsBtn', { label: tr(7513) }),
  ),
  footer(84, footButtons(12, button('deleteAllBtn', { colour: 'red', label: tr(7472) }))),
);

const changes: readonly (Notice | undefined)[] = [
  ProtoType.MAIL_REPORT_SAVE_LOAD_RES,
  ProtoType.MAIL_REPORT_SAVE_DEL_RES,
  ProtoType.MAIL_REPORT_READ_RES,
  ProtoType.MAIL_PUSH,
];

/** The reports that the player has saved, the last saved first. */
export class MailSaveView extends viewOf(MailSaveViewSkin)<MailController> {
  protected override childrenCreated(): void {
    this.list.onSelect = readReport;
    this.reportsBtn.on('tap', () => App.ViewManager.open(ViewConst.Mail));
    this.deleteAllBtn.on('tap', () =>
      askFirst(App.tr(7439), () => this.applyFunc(MailConst.MAIL_REPORT_SAVE_DEL_REQ, null)),
    );
  }

  override open(): void {
    super.open();
    this.draw();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(MailConst.MAIL_REPORT_SAVE_LOAD_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (changes.includes(notice)) this.draw();
  }

  private draw(): void {
    const { model } = this.controller;
    const reports = model.getCollectMailList();
    for (const report of reports) report.isCollect = true;
    this.list.refreshList([...reports]);
    this.emptyGrp.visible = model.areSavedKnown() && reports.length === 0;
    this.deleteAllBtn.enabled = reports.length > 0;
  }
}
