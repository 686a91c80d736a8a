import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleLeague } from '../league/samples.ts';
import { InvadeState } from './InvadeConst.ts';
import type { InvadeUpdate } from './messages.ts';

const { InvadeActivity, InvadeActivityRank, InvadeActivityAward } = ViewConst;

/** The server has answered by then, and is overruled. */
const withTrial = (update: InvadeUpdate, show: () => unknown = () => {}) => ({
  args: (): [] => {
    showAsMember(sampleLeague);
    return [];
  },
  after: () =>
    clock.after(300, () => {
      const model = loadedModel(ControllerConst.Invade);
      model.invadeLoadRes(update);
      model.notify(ProtoType.INVADE_LOAD_RES);
      show();
    }),
});

const page = (view: number, tab?: number) => () => {
  App.ViewManager.getOpenView(InvadeActivity)?.tabs.openSeclectView(view);
  if (tab) App.ViewManager.getOpenView(InvadeActivityAward)?.changeTab(tab);
};

const running: InvadeUpdate = { ss: InvadeState.running, itl: 640, lp: 8300, ilp: -1, as: [2, 3], hs: [1] };
const over: InvadeUpdate = { ...running, ss: InvadeState.over, rs: 1, ac: 1 };

export const openings: Openings = {
  'InvadeActivity.alone': (): [] => {
    loadedModel(ControllerConst.League).league = undefined;
    return [];
  },
  InvadeActivity: withTrial({ ss: InvadeState.closed }),
  'InvadeActivity.running': withTrial(running),
  'InvadeActivity.over': withTrial(over),
  'InvadeActivity.lords': withTrial(running, page(InvadeActivityRank)),
  'InvadeActivity.alliances': withTrial(running, () => {
    page(InvadeActivityRank)();
    App.ViewManager.getOpenView(InvadeActivityRank)?.changeTab(11);
  }),
  'InvadeActivity.goals': withTrial(running, page(InvadeActivityAward)),
  'InvadeActivity.places': withTrial(running, page(InvadeActivityAward, 2)),
  'InvadeActivity.finalPlaces': withTrial(over, page(InvadeActivityAward, 2)),
  'InvadeActivity.alliancePlaces': withTrial(over, page(InvadeActivityAward, 3)),
};
