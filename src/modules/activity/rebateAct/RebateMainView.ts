/*
 * Builds the event's page with its three tabs. Each view id opens the same `RebateView` class, and
 * the `shows` value tells that view which packet it stands for. A tab's dot asks the model whether
 * its packet can give back now, so it follows the shared model and not the open view.
 */
import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { GiftType, RebateView } from './RebateView.ts';

const { CzRebateView, DjRebateView, HhbateView } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CzRebateView]: RebateView;
    [ViewConst.DjRebateView]: RebateView;
    [ViewConst.HhbateView]: RebateView;
  }
}

const model = () => modelOf(ControllerConst.RebateAct);
/**
 * `shows` counts places from 0 but packets are numbered from 1, so the place 2 of `HhGf` asks for
 * packet 3.
 */
const packet = (id: typeof CzRebateView | typeof DjRebateView | typeof HhbateView, name: string, shows: GiftType) =>
  eventTab(id, { RebateView }, name, { shows, dot: () => model()?.hasGiftGetById(shows + 1) });
const tabs: EventTabs = [
  packet(CzRebateView, tr(20251), GiftType.czGift),
  packet(DjRebateView, tr(20252), GiftType.DjGf),
  packet(HhbateView, tr(20253), GiftType.HhGf),
];

/** The page of the event, with a tab for each packet. */
export class RebateMainView extends eventTabsPage(ViewConst.RebateMainView, tabs, model, { line: 20255 }) {
  protected override _resGroup = 'release_10063';
}
