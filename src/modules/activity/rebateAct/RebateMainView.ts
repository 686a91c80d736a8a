import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { GiftType, RebateView } from './RebateView.ts';

const { CzRebateView, DjRebateView, HhbateView } = ViewConst;
const tabs = [CzRebateView, DjRebateView, HhbateView] as const;
/** Which packet each tab shows. */
const kinds: Readonly<Record<number, GiftType>> = {
  [CzRebateView]: GiftType.czGift,
  [DjRebateView]: GiftType.DjGf,
  [HhbateView]: GiftType.HhGf,
};

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CzRebateView]: RebateView;
    [ViewConst.DjRebateView]: RebateView;
    [ViewConst.HhbateView]: RebateView;
  }
}

const model = () => modelOf(ControllerConst.RebateAct);

/** The page of the event, with a tab for each packet. */
export class RebateMainView extends eventTabsPage([tr(20251), tr(20252), tr(20253)], tabs, model) {
  protected override _resGroup = 'release_10063';
  override line = App.tr(20255);

  protected override childrenCreated(): void {
    for (const tab of tabs) App.ViewManager.registerSub(ViewConst.RebateMainView, tab, { RebateView }, this.pageGp);
  }

  override showTab(tab: number): void {
    this.tabs.openSeclectView(tab, kinds[tab]);
  }

  override updateByModel(): void {
    super.updateByModel();
    for (const [tab, kind] of Object.entries(kinds))
      this.tabs.updateBtnRedPoint(Number(tab), Number(!!model()?.hasGiftGetById(kind + 1)));
  }
}
