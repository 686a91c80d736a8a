import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleLeague } from '../league/samples.ts';
import { LeagueHState, LeagueHWar } from './LeagueHConst.ts';
import type { HegemonyState } from './messages.ts';
import { sampleArmy, sampleBattles, sampleWar } from './samples.ts';

const { Close, Open, SignStart, SignEnd, BattleIn, BattleEnd } = LeagueHState;
const { LeagueHegemonySign: sign, LeagueHegemonyBattle: battles, LeagueHegemonyReward: rewards } = ViewConst;

/** The server has answered by then, and is overruled. */
const inPhase = (s: LeagueHState, page: ViewId = sign, tab?: ViewId, more: HegemonyState = {}, count = 0) => ({
  args(): [ViewId, ViewId?] {
    showAsMember(sampleLeague);
    return tab ? [page, tab] : [page];
  },
  after: () =>
    clock.after(600, () => {
      const model = loadedModel(ControllerConst.LeagueHegemony);
      model.initData();
      model.refreshDatasByService({ ...sampleWar(s), srv: count, ...more });
      if (count > 0) {
        model.nextPage(LeagueHWar.Server);
        model.leagueHReportLoadRes({ t: LeagueHWar.Server, rps: sampleBattles(count) });
      }
      model.notify(ProtoType.HEGEMONY_UPDATE_PUSH);
    }),
});

export const openings: Openings = {
  'EmbattleSingle.LEAGUEHEGEMONY': formation('LEAGUEHEGEMONY'),
  LeagueHegemony: inPhase(SignStart),
  'LeagueHegemony.signed': inPhase(SignStart, sign, undefined, { hs: sampleArmy }),
  'LeagueHegemony.closed': inPhase(Close, sign, undefined, { ls: [] }),
  'LeagueHegemony.soon': inPhase(Open, sign, undefined, { ls: [] }),
  'LeagueHegemony.matching': inPhase(SignEnd, sign, undefined, { hs: sampleArmy }),
  'LeagueHegemony.fighting': inPhase(BattleIn),
  'LeagueHegemony.over': inPhase(BattleEnd, sign, undefined, { or: 5, lr: 2, wa: 1 }),
  'LeagueHegemony.battles': inPhase(BattleIn, battles, undefined, {}, 24),
  'LeagueHegemony.noBattles': inPhase(SignStart, battles),
  'LeagueHegemony.fiveHundred': inPhase(BattleIn, battles, undefined, {}, 500),
  'LeagueHegemony.lords': [ViewConst.LeagueHegemonyRank],
  'LeagueHegemony.alliances': [ViewConst.LeagueHegemonyRank, ViewConst.LeagueHegemonyLegRank],
  'LeagueHegemony.rewards': inPhase(BattleEnd, rewards, undefined, { or: 5, lr: 2, wa: 1 }),
  'LeagueHegemony.claimed': inPhase(BattleEnd, rewards, undefined, { or: 2, lr: 2, wa: 2 }),
  'LeagueHegemony.ofAlliances': inPhase(BattleEnd, rewards, ViewConst.LeagueHegemonyLegReward, { lr: 2 }),
  LeagueHegemonyJoin: [{ i: 1, n: 'Jade River' }],
};
