import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { dotNear } from '#modules/world/menus/samples.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, hunted } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { WantedBody } from './messages.ts';

const hunt = (body: WantedBody, tab?: ViewId) => () => {
  loadedModel(ControllerConst.ImperialCourt).updateData({ kn: 4, isClaim: { k: 34, v: false }, ...body });
  return tab ? ([tab] as const) : ([] as const);
};
const showRewards = () =>
  App.ViewManager.getOpenView(ViewConst.ImperialCourtRankView)?.tabList.openSeclectView(
    ViewConst.ImperialCourtRewardView,
  );

const { ImperialCourtRankView: week, ImperialCourtHistroyRankView: allTime } = ViewConst;

export const openings: Openings = {
  'Embattle.imperialCourt': formation('imperialCourt', hunted(ViewDotType.imperialCourt, 'Wanted Outlaws')),
  ImperialCourtMainView: hunt({ e: 900 }),
  'ImperialCourtMainView.coming': hunt({ t: 900, isEnd: true }),
  'ImperialCourtMainView.week': hunt({}, week),
  'ImperialCourtMainView.rewards': { args: hunt({}, week), after: showRewards },
  'ImperialCourtMainView.allTime': hunt({}, allTime),
  ImperialCourtRebelView: () => [dotNear({ t: ViewDotType.imperialCourt, tid: 1001 })],
};
