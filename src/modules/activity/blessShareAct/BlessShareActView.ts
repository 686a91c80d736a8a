import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { BlessShareActActivityView } from './BlessShareActActivityView.ts';
import { BlessShareActGiftView } from './BlessShareActGiftView.ts';

const { BlessShareAct, BlessShareActActivity: packs, BlessShareActGift: gifts } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BlessShareActActivity]: BlessShareActActivityView;
    [ViewConst.BlessShareActGift]: BlessShareActGiftView;
  }
}

const model = () => modelOf(ControllerConst.BlessShareAct);

const tabs: EventTabs = [
  eventTab(packs, { BlessShareActActivityView }, tr(20142)),
  eventTab(gifts, { BlessShareActGiftView }, tr(20143), { dot: () => model()?.getGiftRed() }),
];

export class BlessShareActView extends eventTabsPage(BlessShareAct, tabs, model) {
  protected override _resGroup = 'release_10041';
}
