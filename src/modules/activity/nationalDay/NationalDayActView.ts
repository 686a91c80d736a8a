import { ActivityAwardItem } from '#common/rewards/rows/ActivityAwardItem.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { MoonCollectItem, sourcesOf } from '../festivals/MoonCollectItem.ts';
import { rewardsTab } from '../ranks/rewardsTab.ts';
import { NationalDayActConst } from './NationalDayActConst.ts';
import { NationalDayActExcView } from './NationalDayActExcView.ts';
import { NationalDayActWelView } from './NationalDayActWelView.ts';

const {
  NationalDayActView: page,
  NationalDayActLandView: days,
  NationalDayActColView: sources,
  NationalDayActExcView: exchange,
  NationalDayActWelView: more,
} = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.NationalDayActLandView]: NationalDayActLandView;
    [ViewConst.NationalDayActColView]: NationalDayActColView;
    [ViewConst.NationalDayActExcView]: NationalDayActExcView;
    [ViewConst.NationalDayActWelView]: NationalDayActWelView;
  }
}

const model = () => modelOf(ControllerConst.NationalDayAct);

const claim = (day: number) =>
  App.ControllerManager.applyFunc(ControllerConst.NationalDayAct, NationalDayActConst.PLACARD_DAY_GIFT_REQ, day);

class NationalDayActLandView extends rewardsTab(
  ActivityAwardItem,
  () => model()?.actData?.getLandViewList(claim) ?? [],
  { event: () => model()?.actData, state: ({ awardState }) => awardState },
) {}

class NationalDayActColView extends rewardsTab(MoonCollectItem, () => sourcesOf(model()?.actData?.otherParam), {
  tip: 20661,
}) {}

/** The page of the event. */
export class NationalDayActView extends eventTabsPage(
  [tr(20656), tr(20657), tr(20658), tr(20659)],
  [days, sources, exchange, more],
  model,
) {
  protected override _resGroup = 'release_10076';
  override games = [sources, exchange, more];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, days, { NationalDayActLandView }, this.pageGp);
    App.ViewManager.registerSub(page, sources, { NationalDayActColView }, this.pageGp);
    App.ViewManager.registerSub(page, exchange, { NationalDayActExcView }, this.pageGp);
    App.ViewManager.registerSub(page, more, { NationalDayActWelView }, this.pageGp);
  }

  override updateByModel(): void {
    super.updateByModel();
    const event = model()?.actData;
    this.tabs.updateBtnRedPoint(days, event?.getLandRed() ?? 0);
    this.tabs.updateBtnRedPoint(exchange, event?.isOver ? 0 : (event?.getExchangeRed() ?? 0));
  }
}
