import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Coming } from '../activity/hub/EventComing.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { SnowmanRankView, SnowmanRewardView } from './rankTabs.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';
import { SnowmanView } from './SnowmanView.ts';

const { SnowmanMainView: page, SnowmanView: snowman, SnowmanRankView: ranks, SnowmanRewardView: prizes } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SnowmanView]: SnowmanView;
    [ViewConst.SnowmanRankView]: SnowmanRankView;
    [ViewConst.SnowmanRewardView]: SnowmanRewardView;
  }
}

const model = () => modelOf(ControllerConst.Snowman);

/** Before it starts. */
const coming: Coming = {
  prizes: () => SnowmanConfig.rankAwards.map(({ items }) => items),
  steps: [
    ['festival/snowman', 21438, 21439],
    ['icon/chest', 21440, 21441],
    ['icon/ranking', 21442, 21443],
  ],
};

const tabs: EventTabs = [
  eventTab(snowman, { SnowmanView }, tr(20869), { isGame: true, dot: () => model()?.getRedNum() }),
  eventTab(ranks, { SnowmanRankView }, tr(20870)),
  eventTab(prizes, { SnowmanRewardView }, tr(1445)),
];

/** The event of the snowman who walks the world. */
export class SnowmanMainView extends eventTabsPage(page, tabs, model, {
  coming,
}) {
  protected override _resGroup = 'release_10081';
}
