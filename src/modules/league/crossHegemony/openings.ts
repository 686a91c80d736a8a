import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { LeagueHState, LeagueHWar } from '../hegemony/LeagueHConst.ts';
import { sampleArmy, sampleBattles, sampleWar } from '../hegemony/samples.ts';
import { sampleLeague } from '../league/samples.ts';
import type { CrossState } from './messages.ts';

const { Close, Open, SignStart, SignEnd, BattleIn, BattleEnd } = LeagueHState;
const {
  LeagueHegemonyCrossSign: sign,
  LeagueHegemonyCrossBattle: battles,
  LeagueHegemonyCrossReward: rewards,
} = ViewConst;

function enter(s: LeagueHState, more: CrossState, count = 0): void {
  const model = loadedModel(ControllerConst.LeagueHCross);
  model.initData();
  model.refreshDatasByService({ ...sampleWar(s), sss: ['S1', 'S2', 'S3', 'S4'], srv: count, ...more });
  if (count > 0) model.leagueHReportLoadRes({ t: LeagueHWar.Server, rps: sampleBattles(count) });
  model.notify(ProtoType.COSSUPREMACY_UPDATE_PUSH);
}

/** The server has answered by then, and is overruled. */
const inPhase = (s: LeagueHState, page: ViewId = sign, tab?: ViewId, more: CrossState = {}, count = 0) => ({
  args(): [ViewId, ViewId?] {
    showAsMember(sampleLeague);
    return tab ? [page, tab] : [page];
  },
  after: () => clock.after(600, () => enter(s, more, count)),
});

const one = { hs1: sampleArmy, as1: 1_284_000 };
const armies = (s: LeagueHState, more: CrossState) => (): [] => {
  enter(s, more);
  return [];
};

export const openings: Openings = {
  'EmbattleSingle.CROSSLEAGUEHEGEMONY': formation('CROSSLEAGUEHEGEMONY', () => ({ crossLeagueType: 2 })),
  LeagueHegemonyCross: inPhase(SignStart),
  'LeagueHegemonyCross.signed': inPhase(SignStart, sign, undefined, one),
  'LeagueHegemonyCross.closed': inPhase(Close, sign, undefined, { ls: [] }),
  'LeagueHegemonyCross.soon': inPhase(Open, sign, undefined, { ls: [] }),
  'LeagueHegemonyCross.matching': inPhase(SignEnd, sign, undefined, one),
  'LeagueHegemonyCross.fighting': inPhase(BattleIn),
  'LeagueHegemonyCross.over': inPhase(BattleEnd, sign, undefined, { wa: 1, sa: 1 }),
  'LeagueHegemonyCross.battles': inPhase(BattleIn, battles, undefined, {}, 24),
  'LeagueHegemonyCross.lords': [ViewConst.LeagueHegemonyCrossRank],
  'LeagueHegemonyCross.alliances': [ViewConst.LeagueHegemonyCrossRank, ViewConst.LeagueHegemonyCrossLegRank],
  'LeagueHegemonyCross.rewards': inPhase(BattleEnd, rewards, undefined, { or: 3, wa: 1, sa: 1 }),
  'LeagueHegemonyCross.ofAlliances': inPhase(BattleEnd, rewards, ViewConst.LeagueHegemonyCrossLegReward, {
    lr: 2,
    sa: 1,
  }),
  LeagueHegemonyCrossJoin: [{ i: 1, n: 'Jade River' }],
  LeagueHCrossArmySign: armies(SignStart, {}),
  'LeagueHCrossArmySign.one': armies(SignStart, one),
  'LeagueHCrossArmySign.fighting': armies(BattleIn, one),
};
