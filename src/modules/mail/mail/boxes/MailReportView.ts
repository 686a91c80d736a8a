import { buttonList } from '#common/nodes.ts';
import { BtnTabIconType } from '#common/tabs/TabRecord.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailReportType } from '../MailConst.ts';
import type { MailController } from '../MailController.ts';
import { MailUtil } from '../MailUtil.ts';
import { MailReportAtkView } from './MailReportAtkView.ts';

const { MailReport, MailReportAtk, MailReportDef, MailReportDetect } = ViewConst;

const tabs = [
  { view: MailReportAtk, box: MailReportType.ATTACK, icon: BtnTabIconType.SWORD, red: () => MailUtil.attRed() },
  { view: MailReportDef, box: MailReportType.DEFENCE, icon: BtnTabIconType.SHILD, red: () => MailUtil.defRed() },
  { view: MailReportDetect, box: MailReportType.DETECT, icon: BtnTabIconType.HORSE, red: () => MailUtil.detRed() },
] as const;

const MailReportViewSkin = skin(
  { width: '100%', height: '100%' },
  group('pageGrp', whole),
  buttonList('boxTabs', {
    tabType: TabType.SECTAB,
    names: [tr(7404), tr(7405), tr(7406)],
    views: tabs.map(({ view }) => view),
    at: [38, 178, 564, 52],
  }),
);

/** The three boxes of reports. It begins with the first that holds unread ones. */
export class MailReportView extends viewOf(MailReportViewSkin)<MailController> {
  protected override childrenCreated(): void {
    for (const { view, icon } of tabs) {
      App.ViewManager.registerSub(MailReport, view, { MailReportAtkView }, this.pageGrp);
      this.boxTabs.updateBtnIcon(view, icon);
    }
    this.boxTabs.onSelectHandler = (view) => this.showBox(view);
  }

  override open(view?: (typeof tabs)[number]['view']): void {
    super.open();
    this.updateByModel();
    this.showBox(view ?? tabs.find(({ red }) => red())?.view ?? MailReportAtk);
  }

  override updateByModel(): void {
    for (const { view, red } of tabs) this.boxTabs.updateBtnRedPoint(view, red());
  }

  private showBox(view: number): void {
    this.boxTabs.openSeclectView(view, tabs.find((tab) => tab.view === view)?.box);
  }
}
