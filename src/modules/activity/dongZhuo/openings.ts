import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotNear } from '#modules/world/menus/samples.ts';
import { eventState } from '#tests/support/eventState.ts';
import { formation, hunted, target } from '#tests/support/sampleFormations.ts';
import { whileStandingIn } from '#tests/support/standIn.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.DONGZHUO, { actState: 1, rs: 200_000, killCount: 12, ids: [1], kbn: 3, mn: 2, ...body }, tab);

const boss = () => dotNear({ t: ViewDotType.dongzhou, tid: 2, extCd: 2400, trp: 900_000, ztrp: 1_200_000 });

/** Without an alliance for a moment: the popup stands still afterwards. */
function summonAlone(): void {
  const view = App.ViewManager.getOpenView(ViewConst.DongZhuoCall);
  whileStandingIn(ControllerConst.League, { getLeague: () => undefined }, () => view?.open(120, 340));
}

export const openings: Openings = {
  'Embattle.DZREBEL': formation('DZREBEL', hunted(ViewDotType.dz_rebel, 'Riders of Xiliang')),
  'EmbattleSingle.DONGZHUO': formation('DONGZHUO', target(ViewDotType.dongzhou, 'Dong Zhuo')),
  DongZhuoAct: event(ViewConst.DongZhuoActRebel),
  'DongZhuoAct.announced': event(ViewConst.DongZhuoActRebel, { actState: 3 }),
  'DongZhuoAct.boss': event(ViewConst.DongZhuoActDongZhuo),
  'DongZhuoAct.ranks': event(ViewConst.DZLeagueRank),
  'DongZhuoAct.prizes': event(ViewConst.DongZhuoActRank),
  'DongZhuoAct.over': event(ViewConst.DongZhuoActRebel, { actState: 2, rs: 0 }),
  DZRebelView: () => [dotNear({ t: ViewDotType.dz_rebel, tid: 2 })],
  'DZRebelView.tooStrong': () => [dotNear({ t: ViewDotType.dz_rebel, tid: 9 })],
  DongZhuoView: () => [boss()],
  DongZhuoCall: () => [120, 340],
  'DongZhuoCall.alone': { args: () => [120, 340], after: summonAlone },
};
