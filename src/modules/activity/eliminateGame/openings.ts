import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventState } from '#tests/support/eventState.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { EliminateGameView, EliminateTaskRewardView, EliminateRankView, EliminateRankRewardView } = ViewConst;
const tiles = (body: object, ...tab: [tab?: number]) => eventState(ActivityIds.ELIMINATEGAME_ACT, body, ...tab);

function choose(): void {
  const [cell] = modelOf(ControllerConst.EliminateGame)?.actData?.chessList ?? [];
  if (cell) App.ViewManager.getOpenView(EliminateGameView)?.board.select(cell);
}

export const openings: Openings = {
  EliminateGameMainView: { after: choose },
  'EliminateGameMainView.paid': tiles({ usedFreeTime: 3 }),
  'EliminateGameMainView.tasks': tiles(
    { target: { 1: 44, 2: 120, 4: 6 }, targetClaim: { 1: true } },
    EliminateTaskRewardView,
  ),
  'EliminateGameMainView.ranks': [EliminateRankView],
  'EliminateGameMainView.prizes': [EliminateRankRewardView],
  'EliminateGameMainView.jackpot': { after: () => press('leftHeadGp') },
  'EliminateGameMainView.over': tiles({ actState: 2 }),
};
