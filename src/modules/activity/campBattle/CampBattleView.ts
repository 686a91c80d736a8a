import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type EventTabs, eventTab, eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { CampRankView } from './CampRankView.ts';
import { CampRewardView } from './CampRewardView.ts';
import { CampScoreInfoView } from './CampScoreInfoView.ts';
import { CampTaskView } from './CampTaskView.ts';
import { JoinCampView } from './JoinCampView.ts';

const {
  CampBattleView: page,
  JoinCampView: join,
  CampTaskView: goals,
  CampScoreInfoView: score,
  CampRankView: ranks,
  CampRewardView: prizes,
} = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CampBattleView]: CampBattleView;
    [ViewConst.JoinCampView]: JoinCampView;
    [ViewConst.CampTaskView]: CampTaskView;
    [ViewConst.CampScoreInfoView]: CampScoreInfoView;
    [ViewConst.CampRankView]: CampRankView;
    [ViewConst.CampRewardView]: CampRewardView;
  }
}

const model = () => modelOf(ControllerConst.CampBattle);
const isInCamp = () => (model()?.actData?.camp ?? 0) > 0;

const tabs: EventTabs = [
  eventTab(join, { JoinCampView }, tr(20700), { isThere: () => !isInCamp() }),
  eventTab(goals, { CampTaskView }, tr(20695), { isThere: isInCamp, dot: () => model()?.taskNum }),
  eventTab(score, { CampScoreInfoView }, tr(20701)),
  eventTab(ranks, { CampRankView }, tr(1742)),
  eventTab(prizes, { CampRewardView }, tr(1756)),
];

/** The page of the event. Once the lord's alliance has a camp, its first tab holds goals in place of the choice. */
export class CampBattleView extends eventTabsPage(page, tabs, model) {
  protected override _resGroup = 'release_10062';
}
